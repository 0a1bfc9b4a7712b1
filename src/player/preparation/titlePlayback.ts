import { V3_CONTENT_TYPE } from '#/constants/content';
import { findAccess } from '#/flows/subscription';
import { episodeContextIn } from '#/flows/title/episodeContext';
import type { EpisodeContext, FullScreenPlayerParams } from '#/navigation/params';
import { createLatest } from '#/services/fetching/latest';
import type { Episode } from '#/services/records/title';
import { viewerWasAway } from '#/services/watching/positions';
import { store } from '#/store';
import { selectCurrentProfile } from '#/store/selectors';
import type { Access } from '#/utils/access';
import { createObservableRecord } from '#/utils/observableRecord';
import { generateVastTag } from '../advertising/clientAds';
import type { FailurePrompt } from '../constants';
import type { PlayerControlStore } from '../controlStore';
import { currentTracks, wantTracks } from '../tracks/offerTracks';
import { type WantedTracks, wishesOf } from '../tracks/trackLists';
import type { PlayerContent } from '../types';
import { createPlaybackSession } from './playbackSession';
import { promptFor } from './promptFor';
import { describeTitle, fetchNextEpisode, fetchStream, prepareTitle, type Title } from './title';

interface PlaybackOptions {
  control$: PlayerControlStore;
  contentId: string;
  contentType: string;
  contentTitle?: string;
  /** Plays the trailer first, then the title. */
  playTrailer?: boolean;
  /** Only for episodes. */
  episodeContext?: EpisodeContext;
  /** Called when nothing can play. `prompt` says why. */
  onFailure(prompt: FailurePrompt): void;
}

/** Why the next title can't be played: the viewer needs a better pack, or has to buy the title. */
export interface NotAllowed {
  access: Access;
  /** The season to buy. */
  seasonId?: string;
}

/**
 * Why the player has to close: "last" if nothing follows, or `NotAllowed`. Undefined if another title follows, or if a
 * prompt explains a failure.
 */
export type Ending = 'last' | NotAllowed | undefined;

/** Fetches what is needed to play a title on demand, and the episodes after it. */
export function createPlayback({
  control$,
  contentId,
  contentType,
  contentTitle,
  playTrailer = false,
  episodeContext,
  onFailure,
}: PlaybackOptions) {
  const playing = createObservableRecord({
    metaData: { contentId, title: contentTitle, genre: [] } as PlayerContent,
    isTrailer: playTrailer,
  });
  const latest = createLatest();
  const session = createPlaybackSession({
    onReturn: () => viewerWasAway(wish.contentId),
    onRefuse: () => stop('CONCURRENCY'),
  });
  let title: Title | undefined;
  /**
   * The title that the viewer chose last; it may not have loaded yet. With `isSeen`, it has ended, and a retry has to
   * play the episode after it.
   */
  let wish: Pick<FullScreenPlayerParams, 'contentId' | 'contentType' | 'episodeContext'> & {
    isSeen?: boolean;
  } = {
    contentId,
    contentType,
    episodeContext,
  };
  /** Fetches the next episode. Removed at the first press on the button, so that a second press does nothing. */
  let findNext: (() => Promise<Title | undefined>) | undefined;
  /** The next episode. Undefined if there is none or while it is fetched, null if the service failed. */
  let nextTitle: Title | undefined | null;

  const complete = (details: Partial<PlayerContent>) =>
    playing.set('metaData', { ...playing.get('metaData'), ...details });

  /** Stops playback and ignores the responses to requests that are still pending. */
  function stop(prompt: FailurePrompt) {
    latest.cancel();
    complete({ playbackUrl: undefined });
    onFailure(prompt);
  }

  async function attempt(prepare: () => Promise<Ending>): Promise<Ending> {
    try {
      return await prepare();
    } catch (failure) {
      stop(promptFor(failure));
      return undefined;
    }
  }

  /** Fetches the next episode while the current one plays. */
  async function prepareNextEpisode() {
    const current = wish;
    const search = fetchNextEpisode(current);
    const find = () => search;
    findNext = find;
    nextTitle = undefined;
    const found = await search.catch(() => null);
    if (findNext !== find) return;
    nextTitle = found;
    if (found === null) findNext = () => fetchNextEpisode(current);
    else complete({ isLastEpisode: !found });
  }

  async function play(chosen: Title, wanted: WantedTracks, withAds = true) {
    const isTrailer = playing.get('isTrailer');
    title = chosen;
    const { meta } = chosen;
    wish = {
      contentId: meta.contentId,
      contentType: meta.contentType,
      episodeContext: chosen.episodeContext,
    };
    findNext = undefined;
    nextTitle = undefined;
    const description = describeTitle(chosen, isTrailer);
    const stream = await latest(fetchStream(chosen, { isTrailer, withAds }));
    wantTracks(control$, wanted);
    const startPosition = isTrailer ? 0 : chosen.resume.position;
    // Keep the flag on a retry.
    const { isContinuation } = playing.get('metaData');
    playing.set('metaData', {
      ...description,
      ...stream,
      startPosition,
      isContinuation,
      areAdsLeftOut: !withAds,
      adTagUrl: generateVastTag({ ...description, startPosition }, wanted.audioLanguage),
    });
    if (description.contentType === V3_CONTENT_TYPE.EPISODE) prepareNextEpisode();
  }

  /**
   * Continues with another title if the viewer may watch it. The first title of a player was checked on its own page.
   */
  async function goOnWith(chosen: Title): Promise<Ending> {
    const access = await latest(findAccess(chosen.meta));
    if (access !== 'play') return { access, seasonId: chosen.meta.seasonId };
    // Without a `playbackUrl` the old title stops, and the cover shows the name of the new one.
    playing.set('metaData', {
      ...describeTitle(chosen, playing.get('isTrailer')),
      startPosition: chosen.resume.position,
      isContinuation: chosen.meta.contentType === V3_CONTENT_TYPE.EPISODE,
    });
    await play(chosen, chosen.resume.tracks ?? currentTracks(control$)).catch((failure) =>
      stop(promptFor(failure)),
    );
    return undefined;
  }

  async function goOnWithNext(search: Promise<Title | undefined>): Promise<Ending> {
    try {
      const found = await latest(search);
      return found ? await goOnWith(found) : 'last';
    } catch (failure) {
      wish.isSeen = true;
      stop(promptFor(failure));
      return undefined;
    }
  }

  return {
    playing,
    session,
    getNextTitle: () => nextTitle ?? undefined,
    /** Called regularly during playback. If the service failed to name the next episode, asks again. */
    askAgain() {
      if (nextTitle === null) prepareNextEpisode();
    },
    /** Prepares the chosen title. If the same title is restarted, it continues at `position`. */
    async start(position?: number, withAds?: boolean): Promise<Ending> {
      if (wish.isSeen) return goOnWithNext(fetchNextEpisode(wish));
      const last = title;
      return attempt(async () => {
        const isTrailer = playing.get('isTrailer');
        const goesOn = last?.meta.contentId === wish.contentId && !isTrailer;
        if (goesOn) viewerWasAway(wish.contentId);
        const chosen = await latest(
          prepareTitle(wish, { position: goesOn ? position : undefined, isTrailer }),
        );
        session.open(chosen.meta.encryptedData);
        if (last && last.meta.contentId !== chosen.meta.contentId) return goOnWith(chosen);
        const profile = selectCurrentProfile(store.getState()) ?? {};
        const wanted = last ? currentTracks(control$) : (chosen.resume.tracks ?? wishesOf(profile));
        await play(chosen, wanted, withAds);
        return undefined;
      });
    },
    async playNextContent(): Promise<Ending> {
      const find = findNext;
      findNext = undefined;
      return find && goOnWithNext(find());
    },
    async playEpisode(episode: Episode): Promise<Ending> {
      findNext = undefined;
      playing.set('isTrailer', false);
      const series = wish.episodeContext?.series;
      wish = {
        contentId: episode.contentId,
        contentType: V3_CONTENT_TYPE.EPISODE,
        episodeContext: series && episodeContextIn(series, episode),
      };
      return attempt(async () => goOnWith(await latest(prepareTitle(wish))));
    },
    /** Sets the position at which a new video view starts the same stream, for instance after casting. */
    moveStart: (startPosition: number) => complete({ startPosition }),
    async toggleTrailerToContent(): Promise<Ending> {
      // Only the page of a series knows which episode to play, so the player closes.
      if (title?.meta.contentType === V3_CONTENT_TYPE.SERIES) return 'last';
      playing.set('isTrailer', false);
      return attempt(async () => title && goOnWith(title));
    },
    close() {
      latest.cancel();
      session.close();
    },
  };
}
