import { V3_CONTENT_TYPE } from '#/constants/content';
import { createLatest } from '#/services/latest';
import { store } from '#/store';
import { selectAccess, selectCurrentProfile } from '#/store/selectors';
import type { Access } from '#/utils/access';
import { createObservableRecord } from '#/utils/observableRecord';
import { generateVastTag } from '../advertising/clientAds';
import type { FailurePrompt } from '../constants';
import type { PlayerControlStore } from '../controlStore';
import { currentTracks, wantTracks } from '../tracks/offerTracks';
import { type WantedTracks, wishesOf } from '../tracks/trackLists';
import type { PlayerContent } from '../types';
import { promptFor } from './promptFor';
import { createPlaybackSession } from './session';
import { describeTitle, fetchNextEpisode, fetchStream, fetchTitle, type Title } from './title';

interface PlaybackOptions {
  control$: PlayerControlStore;
  contentId: string;
  contentType: string;
  contentTitle?: string;
  /** Plays the title's trailer, then the title. */
  playTrailer?: boolean;
  /** Nothing can play; the prompt that says why. */
  onFailure(prompt: FailurePrompt): void;
}

/** Why the viewer can't go on with the next title: they need a better pack, or have to buy it. */
export interface NotAllowed {
  access: Access;
  /** The season to buy. */
  seasonId?: string;
}

/** Finds out what has to be known to play a title on demand, and the episodes after it. */
export function createPlayback({
  control$,
  contentId,
  contentType,
  contentTitle,
  playTrailer = false,
  onFailure,
}: PlaybackOptions) {
  const playing = createObservableRecord({
    metaData: { contentId, title: contentTitle, genre: [] } as PlayerContent,
    isTrailer: playTrailer,
  });
  const latest = createLatest();
  const session = createPlaybackSession({ onRefuse: () => stop('CONCURRENCY') });
  let title: Title | undefined;
  /** What the viewer chose last. It plays once it can. */
  let wish = { contentId, contentType };
  /** Brings the episode that follows. Once: a second press changes nothing. */
  let findNext: (() => Promise<Title | undefined>) | undefined;
  /** What that has found. */
  let nextTitle: Title | undefined;

  /** Adds to what is known of the title that plays. */
  const complete = (details: Partial<PlayerContent>) =>
    playing.set('metaData', { ...playing.get('metaData'), ...details });

  /** For good: whatever is still being asked for comes too late. */
  function stop(prompt: FailurePrompt) {
    latest.cancel();
    complete({ playbackUrl: undefined });
    onFailure(prompt);
  }

  /** Finds out whether another episode follows while this one plays. */
  async function prepareNextEpisode({ contentId: id = '' }: PlayerContent) {
    const search = fetchNextEpisode(id);
    const find = () => search;
    findNext = find;
    const found = await search.catch(() => null);
    if (findNext !== find) return;
    if (found === null) {
      // When this one has ended the service may answer again.
      findNext = () => fetchNextEpisode(id).catch(() => undefined);
      return;
    }
    nextTitle = found;
    complete({ isLastEpisode: !found });
  }

  async function play(chosen: Title, wanted: WantedTracks, position = chosen.resume?.position) {
    const isTrailer = playing.get('isTrailer');
    title = chosen;
    wish = {
      contentId: chosen.meta.contentId ?? contentId,
      contentType: chosen.meta.contentType ?? contentType,
    };
    findNext = undefined;
    nextTitle = undefined;
    const description = describeTitle(chosen, isTrailer);
    const stream = await latest(fetchStream(chosen, isTrailer));
    wantTracks(control$, wanted);
    const startPosition = isTrailer ? 0 : (position ?? 0);
    // It stays so when the same title begins anew.
    const isPlaceUnknown = !chosen.resume || playing.get('metaData').isPlaceUnknown;
    const adTagUrl = generateVastTag({ ...description, startPosition }, wanted.audioLanguage);
    playing.set('metaData', { ...description, ...stream, startPosition, isPlaceUnknown, adTagUrl });
    if (description.contentType === V3_CONTENT_TYPE.EPISODE) prepareNextEpisode(description);
  }

  /** Goes on to a title that was not chosen on its own page, if the viewer may watch it. */
  async function goOnWith(chosen: Title): Promise<NotAllowed | undefined> {
    const access = selectAccess(chosen.meta)(store.getState());
    if (access !== 'play') return { access, seasonId: chosen.meta.seasonId };
    // What played before stops, and the cover names what comes.
    playing.set('metaData', describeTitle(chosen, playing.get('isTrailer')));
    await play(chosen, chosen.resume?.tracks ?? currentTracks(control$)).catch((failure) =>
      stop(promptFor(failure)),
    );
    return undefined;
  }

  return {
    /** What plays now: `metaData`, and whether it is a title's trailer. */
    playing,
    session,
    /** The episode that follows, once it is known. */
    getNextTitle: () => nextTitle,
    /** Prepares the chosen title; with a position, what played last from there on. */
    async start(position?: number) {
      const isRestart = !!title;
      try {
        const chosen = await latest(fetchTitle(wish));
        session.open(chosen.meta.encryptedData);
        const { resume } = chosen;
        const profile = selectCurrentProfile(store.getState()) ?? {};
        const wanted = isRestart ? currentTracks(control$) : (resume?.tracks ?? wishesOf(profile));
        await play(chosen, wanted, position);
      } catch (failure) {
        stop(promptFor(failure));
      }
    },
    /** Resolves with "last" when nothing follows. */
    async playNextContent(): Promise<'last' | NotAllowed | undefined> {
      const find = findNext;
      if (!find) return undefined;
      findNext = undefined;
      const found = await find();
      return found ? goOnWith(found) : 'last';
    },
    async playEpisode(id: string): Promise<NotAllowed | undefined> {
      findNext = undefined;
      playing.set('isTrailer', false);
      wish = { contentId: id, contentType: V3_CONTENT_TYPE.EPISODE };
      try {
        return await goOnWith(await latest(fetchTitle(wish)));
      } catch (failure) {
        stop(promptFor(failure));
        return undefined;
      }
    },
    /** For a video view that begins anew with the same stream. */
    moveStart: (startPosition: number) => complete({ startPosition }),
    async toggleTrailerToContent() {
      playing.set('isTrailer', false);
      return title && goOnWith(title);
    },
    close() {
      latest.cancel();
      session.close();
    },
  };
}

export type Playback = ReturnType<typeof createPlayback>;
