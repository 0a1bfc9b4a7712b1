import { V3_CONTENT_TYPE } from '#/constants/content';
import { findAccess } from '#/flows/subscription';
import { episodeContextIn } from '#/flows/title/episodeContext';
import type { PlayerResult } from '#/navigation/openPlayer';
import type { EpisodeContext, FullScreenPlayerParams } from '#/navigation/params';
import { isAnswered } from '#/services/failures';
import { createLatest } from '#/services/fetching/latest';
import type { Episode } from '#/services/records/title';
import { forgetKnownAtService } from '#/services/watching/positions';
import { store } from '#/store';
import { selectCurrentProfile } from '#/store/selectors';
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
  /** Plays the trailer first, then the film. */
  playTrailer?: boolean;
  episodeContext?: EpisodeContext;
  onFailure(prompt: FailurePrompt): void;
  /** Called when another film or episode is certain to play, just before `metaData` describes it. */
  onSwitch(): void;
}

/**
 * Why the player has to close: "last" if nothing follows, or why the viewer may not watch what follows. Undefined if
 * the player stays open, either to play or to show an error.
 */
export type Ending = 'last' | PlayerResult | undefined;

/** What is known about the episode after the one that plays. */
interface NextEpisode {
  search: Promise<Title | undefined>;
  state: 'searching' | 'done' | 'failed';
  /**
   * Until the search is done, this is what an earlier search has found: its resume point may be outdated. Once the
   * search is done, undefined means that no episode follows.
   */
  known?: Title;
}

/** Fetches what a film or an episode needs to play, and then the episodes after it. */
export function createPlayback({
  control$,
  contentId,
  contentType,
  contentTitle,
  playTrailer = false,
  episodeContext,
  onFailure,
  onSwitch,
}: PlaybackOptions) {
  const playing = createObservableRecord({
    metaData: { contentId, title: contentTitle, genre: [] } as PlayerContent,
    isTrailer: playTrailer,
  });
  const latest = createLatest();
  const session = createPlaybackSession({
    onReturn() {
      forgetKnownAtService();
      // The viewer may have watched the next episode on another device.
      if (next?.known) findNextEpisode();
    },
    onRefuse: () => stop('CONCURRENCY'),
  });
  let title: Title | undefined;
  /** The film or episode that the viewer chose last. It may still be loading. */
  let wish: Pick<FullScreenPlayerParams, 'contentId' | 'contentType' | 'episodeContext'> & {
    /** The episode has ended, so a retry plays the next one. */
    isSeen?: boolean;
  } = {
    contentId,
    contentType,
    episodeContext,
  };
  /** Undefined for a film, and until the stream of an episode is known. */
  let next: NextEpisode | undefined;
  const latestSearch = createLatest();

  const complete = (details: Partial<PlayerContent>) =>
    playing.set('metaData', { ...playing.get('metaData'), ...details });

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

  const fetchNext = () => fetchNextEpisode(playing.get('metaData'));

  async function findNextEpisode() {
    const search = fetchNext();
    const known = next?.known;
    next = { search, state: 'searching', known };
    try {
      const found = await latestSearch(search);
      next = { search, state: 'done', known: found };
      complete({ isLastEpisode: !found });
    } catch {
      next = { search, state: 'failed', known };
    }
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
    latestSearch.cancel();
    next = undefined;
    const description = describeTitle(chosen, isTrailer);
    const stream = await latest(fetchStream(chosen, { isTrailer, withAds }));
    wantTracks(control$, wanted);
    const startPosition = isTrailer ? 0 : chosen.resume.position;
    // A retry must not lose `isContinuation`, so it is copied from the old `metaData`.
    const { isContinuation } = playing.get('metaData');
    playing.set('metaData', {
      ...description,
      ...stream,
      startPosition,
      isContinuation,
      areAdsLeftOut: !withAds,
      adTagUrl: generateVastTag({ ...description, startPosition }, wanted.audioLanguage),
    });
    if (description.contentType === V3_CONTENT_TYPE.EPISODE) findNextEpisode();
  }

  /**
   * Access to the first film or episode was checked before the player opened. Access to all later ones is checked here.
   */
  async function goOnWith(chosen: Title): Promise<Ending> {
    const { seasonId, contentId: episodeId } = chosen.meta;
    const askAgain = () => findAccess(chosen.meta);
    const access = await latest(askAgain());
    if (access !== 'play') return { access, seasonId, episodeId, askAgain };
    onSwitch();
    // Without a `playbackUrl` the old stream stops. The cover already shows the title of the next film or episode.
    playing.set('metaData', {
      ...describeTitle(chosen, playing.get('isTrailer')),
      startPosition: chosen.resume.position,
      isContinuation: chosen.meta.contentType === V3_CONTENT_TYPE.EPISODE,
    });
    // The watch history only knows languages. Which of several tracks in a language was chosen, for instance the one
    // with audio description, is taken over from the last film or episode.
    const wanted = { ...currentTracks(control$), ...chosen.resume.tracks };
    await play(chosen, wanted).catch((failure) => stop(promptFor(failure)));
    return undefined;
  }

  async function goOnWithNext(search: Promise<Title | undefined>): Promise<Ending> {
    // Some services respond with a server error after the last episode. Retries would then never end.
    const orKnown = search.catch((failure) => {
      if (!isAnswered(failure)) throw failure;
      return next?.known;
    });
    try {
      const found = await latest(orKnown);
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
    getNextTitle: () => next?.known,
    retryNextEpisode() {
      const isUncertain = next?.state === 'done' && next.known?.resume.isGuess;
      if (isUncertain || next?.state === 'failed') findNextEpisode();
    },
    /** `position` only counts for a retry of the same film or episode. Otherwise the resume point is fetched. */
    async start(position?: number, withAds?: boolean): Promise<Ending> {
      if (wish.isSeen) return goOnWithNext(fetchNext());
      const last = title;
      return attempt(async () => {
        const isTrailer = playing.get('isTrailer');
        const goesOn = last?.meta.contentId === wish.contentId && !isTrailer;
        if (goesOn) forgetKnownAtService();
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
      // After a long pause, the viewer may have watched the next episode on another device.
      if (next?.state === 'failed' || session.isResting()) findNextEpisode();
      return goOnWithNext(next?.search ?? fetchNext());
    },
    async playEpisode(episode: Episode): Promise<Ending> {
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
      // After the trailer of a series the player closes, because only the series' page knows which episode to play.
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
