/*
 * Starts the player for a film or an episode. `watch` decides what to play and hands it to `play`,
 * which sends guests to sign in and lets the others pass the gate before the player opens. When
 * the page gets the focus back, a result that the player has left goes through the same gate.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { cleverTapEvents, gaEvents, logGAEvent, recordEvent } from '#/analytics';
import { failureToast, refusalToast } from '#/components';
import { V3_CONTENT_TYPE } from '#/constants/content';
import { getText } from '#/localisation';
import { openPlayer, type PlayerResult, takePlayerResult } from '#/navigation/openPlayer';
import { type FullScreenPlayerParams, useAppNavigation } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { fetchEpisodeData } from '#/services/content';
import { usePageCall } from '#/services/fetching/oneCall';
import type { ContentMeta, Episode } from '#/services/readers/title';
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { signInFor } from '../signInFor';
import { usePaidGate } from '../subscription';
import { episodeContextIn } from './episodeContext';
import { findInSeasons, type SeasonEntry } from './seasons';
import { isPlaced } from './usePlacedResume';
import type { Resume, WatchedEpisode } from './useResume';

/**
 * Returns the episode with this `id`, and fetches it if the page hasn't loaded it yet. Without an `id`, returns the
 * first episode of `season`.
 */
export async function findEpisode(
  seasons: SeasonEntry[],
  season: SeasonEntry | undefined,
  { id, ...numbers }: WatchedEpisode = {},
): Promise<Episode | undefined> {
  // The first loaded episode saves a request. Without a season, the result is undefined.
  if (!id) return season?.episodes.get().items[0] ?? season?.fetchFirst();
  const loaded = seasons.flatMap(({ episodes }) => episodes.get().items);
  // An episode with only an id is looked up in the lists, which can also tell its place in the
  // series. If its number is known, the request below is enough.
  const known =
    loaded.find(({ contentId }) => contentId === id) ??
    (isPlaced(numbers) ? undefined : await findInSeasons(seasons, id));
  // `numbers` keeps the place of the episode if the fetched details don't contain it. Where both
  // have a field, the fetched one wins.
  return known ?? { ...numbers, ...(await fetchEpisodeData({ contentId: id })) };
}

export function playerParams(
  { contentId, contentType, title, coverImage, isOpen, seasonList }: ContentMeta,
  episode?: Episode,
): FullScreenPlayerParams {
  if (!episode) return { contentId, contentType, contentTitle: title, coverImage };
  // The ids and the title are those of the episode. The series goes into `episodeContext`, with
  // the `seasonList` that `nextEpisodeContext` needs to find the following season.
  return {
    contentId: episode.contentId,
    contentType: V3_CONTENT_TYPE.EPISODE,
    contentTitle: episode.title,
    coverImage: episode.coverImage,
    episodeContext: episodeContextIn({ contentId, title, isOpen, seasonList }, episode),
  };
}

function reportSubscriber({ contentId, title, genre, audioLanguages }: ContentMeta) {
  recordEvent(cleverTapEvents.MIVO_TV_SUBSCRIBER, {
    'Content ID': contentId,
    'Content Title': title,
    'Content Genre': genre,
    'Content Language': audioLanguages,
  });
}

interface Watched {
  contentData: ContentMeta;
  seasons: SeasonEntry[];
  season?: SeasonEntry;
  /** The episode that the page was opened for. It plays first if the viewer hasn't watched any episode yet. */
  wantedEpisode?: Episode;
  resume: Resume;
}

/** If the viewer has to sign in or pay first, the returned handlers open the page for that. */
export function useWatch({ contentData, seasons, season, wantedEpisode, resume }: Watched) {
  const { contentId, contentType, title } = contentData;
  const navigation = useAppNavigation();
  const { run, isBusy } = usePageCall();
  const gate = usePaidGate({ tvodSource: 'content_detail' });
  const isSeries = contentType === V3_CONTENT_TYPE.SERIES;

  // If the viewer may not watch on, the player closes, and this page asks them to pay.
  async function askAfter({ seasonId, episodeId = '' }: PlayerResult) {
    try {
      const episode = isSeries ? await fetchEpisodeData({ contentId: episodeId }) : undefined;
      await gate.admits({ ...contentData, episode: episode && { seasonId, ...episode } });
    } catch (failure) {
      failureToast(failure);
    }
  }
  // The callback below has no dependencies, since `useFocusEffect` would run it again whenever it
  // changed. The ref lets it call the `askAfter` of the latest render, with the current
  // `contentData`.
  const ask = useRef(askAfter);
  ask.current = askAfter;
  useFocusEffect(
    useCallback(() => {
      const result = takePlayerResult();
      if (result) ask.current(result);
    }, []),
  );

  function reportPress(episode?: Episode) {
    const pressed = { title_name: title, title_id: contentId, content_type: 'VOD' };
    // A resumed series is reported with the id of the episode, but a start from the beginning with
    // the id of the title.
    if (resume.isResumeContent) {
      const title_id = episode?.contentId ?? contentId;
      logGAEvent(gaEvents.TITLE_RESUME, { ...pressed, title_id, epg_name: '' });
    } else {
      logGAEvent(gaEvents.TITLE_PLAY, pressed);
    }
  }

  async function play(episode?: Episode) {
    reportPress(episode);
    // Read from the store at the time of the press, so it can't be the value of an earlier render.
    if (!selectIsSignedIn(store.getState())) {
      const { contentId: episodeId, seasonId, seasonNumber, episodeNumber } = episode ?? {};
      const numbers = { seasonId, seasonNumber, episodeNumber };
      // `plays` makes `useTitlePage` call `watch` once the title has loaded, and the episode's id
      // and numbers tell it which one was pressed.
      const params = { contentId, contentType, ...numbers, episodeId, plays: true };
      signInFor({ page: { name: routeNames.DETAILS_PAGE, params } }, 'Vod Detail Page');
      return;
    }
    const isAdmitted = await run(() => gate.admits({ ...contentData, episode }));
    // The gate can take a while. If the viewer has left the page by then, the player must not open
    // on top of another one.
    if (isAdmitted && navigation.isFocused()) openPlayer(playerParams(contentData, episode));
  }

  /** Resumes the film or series, or plays the `named` episode. */
  async function watch(named?: WatchedEpisode) {
    const isSignedIn = selectIsSignedIn(store.getState());
    if (isSignedIn) reportSubscriber(contentData);
    // `play` asks guests to sign in. If a series has no episodes, they see `content_unavailable` instead.
    if (!isSeries || (!isSignedIn && seasons.length > 0)) {
      play(wantedEpisode);
      return;
    }
    try {
      const episode = await run(async () => {
        // A named episode comes before the history, and the history before `wantedEpisode`. If
        // none of them gives an episode, the first one of the season on show plays.
        const wanted = named ?? (await resume.findRecent());
        return wanted?.id
          ? findEpisode(seasons, season, wanted)
          : (wantedEpisode ?? findEpisode(seasons, season));
      });
      // An answer without a `contentId` counts as no episode, just like undefined.
      if (episode?.contentId) await play(episode);
      else refusalToast(getText('content_unavailable'));
    } catch (failure) {
      // `play` is awaited above, so its failures arrive here as well as those of the search for
      // the episode.
      failureToast(failure);
    }
  }

  return { play, watch, isBusy: isBusy || gate.isBusy, sheet: gate.sheet };
}
