import { V3_CONTENT_TYPE } from '#/constants/content';
import { findAccess } from '#/flows/subscription';
import { placeIn } from '#/flows/title/seriesPlace';
import type { FullScreenPlayerParams, SeriesPlace } from '#/navigation/params';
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
  /** Plays the title's trailer, then the title. */
  playTrailer?: boolean;
  /** Of an episode. */
  place?: SeriesPlace;
  /** Nothing can play; the prompt that says why. */
  onFailure(prompt: FailurePrompt): void;
}

/** Why the viewer can't go on with the next title: they need a better pack, or have to buy it. */
export interface NotAllowed {
  access: Access;
  /** The season to buy. */
  seasonId?: string;
}

/** Why nothing plays any more; "last" when nothing follows. Missing when something does, or a prompt says why not. */
export type Ending = 'last' | NotAllowed | undefined;

/** Prepares playback on demand: finds out what has to be known to play a title, and the episodes after it. */
export function createPlayback({
  control$,
  contentId,
  contentType,
  contentTitle,
  playTrailer = false,
  place,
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
  /** What the viewer chose last. It plays once it can; of what they have seen, the episode after it. */
  let wish: Pick<FullScreenPlayerParams, 'contentId' | 'contentType' | 'place'> & {
    isSeen?: boolean;
  } = {
    contentId,
    contentType,
    place,
  };
  /** Brings the episode that follows. Once: a second press changes nothing. */
  let findNext: (() => Promise<Title | undefined>) | undefined;
  /** What that has found; null when the service didn't say. */
  let nextTitle: Title | undefined | null;

  /** Adds to what is known of the title that plays. */
  const complete = (details: Partial<PlayerContent>) =>
    playing.set('metaData', { ...playing.get('metaData'), ...details });

  /** For good: whatever is still being asked for comes too late. */
  function stop(prompt: FailurePrompt) {
    latest.cancel();
    complete({ playbackUrl: undefined });
    onFailure(prompt);
  }

  /** Whatever fails on the way ends playback, and a prompt says why. */
  async function attempt(prepare: () => Promise<Ending>): Promise<Ending> {
    try {
      return await prepare();
    } catch (failure) {
      stop(promptFor(failure));
      return undefined;
    }
  }

  /** Finds out whether another episode follows while this one plays. */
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
    wish = { contentId: meta.contentId, contentType: meta.contentType, place: chosen.place };
    findNext = undefined;
    nextTitle = undefined;
    const description = describeTitle(chosen, isTrailer);
    const stream = await latest(fetchStream(chosen, { isTrailer, withAds }));
    wantTracks(control$, wanted);
    const startPosition = isTrailer ? 0 : chosen.resume.position;
    // It stays one when it begins anew.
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

  /** Goes on to a title that was not chosen on its own page, if the viewer may watch it. */
  async function goOnWith(chosen: Title): Promise<Ending> {
    const access = await latest(findAccess(chosen.meta));
    if (access !== 'play') return { access, seasonId: chosen.meta.seasonId };
    // What played before stops, and the cover names what comes.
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
    /** What plays now: `metaData`, and whether it is a title's trailer. */
    playing,
    session,
    /** The episode that follows, once it is known. */
    getNextTitle: () => nextTitle ?? undefined,
    /** To be called from time to time while something plays: the service may answer again. */
    askAgain() {
      if (nextTitle === null) prepareNextEpisode();
    },
    /** Prepares the chosen title; with a position, what played last from there on. */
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
      const series = wish.place?.series;
      wish = {
        contentId: episode.contentId,
        contentType: V3_CONTENT_TYPE.EPISODE,
        place: series && placeIn(series, episode),
      };
      return attempt(async () => goOnWith(await latest(prepareTitle(wish))));
    },
    /** For a video view that begins anew with the same stream. */
    moveStart: (startPosition: number) => complete({ startPosition }),
    async toggleTrailerToContent(): Promise<Ending> {
      // The page of a series knows which episode is next.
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
