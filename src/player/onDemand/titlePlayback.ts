import { V3_CONTENT_TYPE } from '#/constants/content';
import { findAccess } from '#/flows/subscription';
import { episodeContextIn } from '#/flows/title/episodeContext';
import type { PlayerResult } from '#/navigation/openPlayer';
import { isAnswered } from '#/services/failures';
import { createLatest } from '#/services/fetching/latest';
import type { Episode } from '#/services/readers/title';
import { store } from '#/store';
import { selectCurrentProfile } from '#/store/selectors';
import { createObservableRecord } from '#/utils/observableRecord';
import { within } from '#/utils/timing';
import { generateVastTag } from '../advertising/clientAds';
import type { FailurePrompt } from '../constants';
import type { PlayerControlStore } from '../controlStore';
import { createPlaybackSession } from '../preparation/playbackSession';
import { promptFor } from '../preparation/promptFor';
import { wantedTracks, wantTracks } from '../tracks/offerTracks';
import { wishesOf } from '../tracks/trackLists';
import type { PlayerContent } from '../types';
import {
  type Choice,
  currentTitle,
  isEpisode,
  isLastEpisode,
  nextEpisodeOf,
  type Title,
} from './currentTitle';
import { describeTitle, fetchNextEpisode, fetchStream, prepareTitle } from './title';

/** Milliseconds that a press on "Next Episode" waits for the service, if the player already knows the next episode. */
const TIMEOUT = 2_000;

interface PlaybackOptions {
  control$: PlayerControlStore;
  choice: Choice;
  contentTitle?: string;
  onFailure(prompt: FailurePrompt): void;
  /** Called when a film or episode is certain to play, while `getCurrent` still returns the last one. */
  onSwitch(next: Title): void;
  /** Converts a position for the stream that is about to load. See `advertising/serverAds.ts`. */
  toStream(position: number): number;
}

/**
 * Why the player has to close: "last" if nothing follows, or why the viewer may not watch what follows. Undefined if
 * the player stays open, either to play or to show an error.
 */
export type Ending = 'last' | PlayerResult | undefined;

/** Fetches what a film or an episode needs to play, and then the episodes after it. */
export function createPlayback({
  control$,
  choice,
  contentTitle,
  onFailure,
  onSwitch,
  toStream,
}: PlaybackOptions) {
  let current = currentTitle(choice);
  /** What the viewer wants instead of `current`, until it is certain to play. A retry tries it again. */
  let goal: Choice | 'following' | undefined = choice;
  /** Describes `current` for the components. */
  const playing = createObservableRecord({
    metaData: {
      contentId: choice.contentId,
      title: contentTitle,
      genre: [],
    } as PlayerContent,
  });
  const latest = createLatest();
  const session = createPlaybackSession({ onRefuse: () => stop('CONCURRENCY') });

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

  /** Rejects if the service can't be asked. The last answer then stays known. */
  async function findNextEpisode() {
    const title = current;
    const search = fetchNextEpisode(title.choice);
    title.next = { search, hasFailed: false, known: title.next?.known };
    const isNewest = () => title.next?.search === search;
    try {
      const found = await search;
      if (!isNewest()) return;
      title.next = { search, hasFailed: false, known: found ?? 'none' };
      if (title === current) complete({ isLastEpisode: isLastEpisode(title) });
    } catch (failure) {
      if (isNewest()) title.next = { search, hasFailed: true, known: title.next?.known };
      throw failure;
    }
  }

  const renewNextEpisode = () => findNextEpisode().catch(() => {});

  /**
   * Asks again, because the viewer may have watched the next episode on another device, or it was published meanwhile.
   * Resolves with undefined after the last episode.
   */
  async function findFollowing() {
    const search = findNextEpisode();
    const isKnown = !!nextEpisodeOf(current);
    await (isKnown ? within(TIMEOUT, search) : search).catch((failure) => {
      // Some services respond with a server error after the last episode. Retries would then never end.
      if (!isAnswered(failure) && !current.next?.known) throw failure;
    });
    return nextEpisodeOf(current);
  }

  /** The only place where another film or episode begins to play. */
  function take(title: Title) {
    const isFirst = !current.title;
    onSwitch(title);
    const { tracks } = title.resume;
    const wanted = isFirst
      ? (tracks ?? wishesOf(selectCurrentProfile(store.getState()) ?? {}))
      : // The watch history only knows languages. Which of several tracks in a language was chosen, for instance the one
        // with audio description, is taken over from the last film or episode.
        { ...wantedTracks(control$), ...tracks };
    wantTracks(control$, wanted);
    const isContinuation = !isFirst && title.meta.contentType === V3_CONTENT_TYPE.EPISODE;
    current = currentTitle(title, isContinuation);
    goal = undefined;
    // Without a `playbackUrl` the old stream stops. The cover already shows the new title.
    playing.set('metaData', { ...describeTitle(title), startPosition: current.position });
    if (isFirst) session.open(title.meta.encryptedData);
  }

  async function load(title: Title) {
    const withAds = current.ads.leftOut === 'no';
    const stream = await latest(fetchStream(title, withAds));
    const startPosition = toStream(current.position);
    const description = { ...describeTitle(title), startPosition };
    playing.set('metaData', {
      ...description,
      ...stream,
      isLastEpisode: isLastEpisode(current),
      areAdsLeftOut: !withAds,
      adTagUrl: generateVastTag(description, wantedTracks(control$).audioLanguage),
    });
    if (isEpisode(current)) renewNextEpisode();
    return undefined;
  }

  /** Plays `wanted` if the viewer may watch it. Until that is certain, `current` stays what it is. */
  const pursue = (wanted: Choice | 'following') =>
    attempt(async () => {
      goal = wanted;
      const title = await latest(wanted === 'following' ? findFollowing() : prepareTitle(wanted));
      if (!title) return 'last';
      const refusal = await latest(findRefusal(title));
      if (refusal) return refusal;
      take(title);
      return load(title);
    });

  /** Fetches the details again, because the address of a stream expires. */
  const reload = ({ resume, choice }: Title) =>
    attempt(async () => {
      const hasPlayed = current.duration > 0;
      // Before the first picture, the position is fetched again: another device may have played the title meanwhile.
      const title = await latest(prepareTitle(choice, hasPlayed ? current.position : undefined));
      if (!hasPlayed) current.position = title.resume.position;
      current.title = hasPlayed ? { ...title, resume } : title;
      session.open(title.meta.encryptedData);
      return load(current.title);
    });

  return {
    playing,
    session,
    getCurrent: () => current,
    /** Also called for retries, which continue at the same position. */
    start: () => (goal || !current.title ? pursue(goal ?? choice) : reload(current.title)),
    playNextEpisode: () => pursue('following'),
    playEpisode(episode: Episode) {
      const series = current.choice.episodeContext?.series;
      return pursue({
        contentId: episode.contentId,
        contentType: V3_CONTENT_TYPE.EPISODE,
        episodeContext: series && episodeContextIn(series, episode),
      });
    },
    async playAfterTrailer(): Promise<Ending> {
      const { isTrailer: _, ...title } = current.choice;
      // After the trailer of a series the player closes, because only the series' page knows which episode to play.
      return title.contentType === V3_CONTENT_TYPE.SERIES ? 'last' : pursue(title);
    },
    /** Asks again for the next episode if the answer is missing or comes from this device. */
    retryNextEpisode() {
      if (current.next?.hasFailed || nextEpisodeOf(current)?.resume.isGuess) renewNextEpisode();
    },
    /**
     * Called when playback goes on after a standstill. The viewer may have watched the next episode on another device.
     */
    renew() {
      if (isEpisode(current)) renewNextEpisode();
    },
    complete,
    close() {
      latest.cancel();
      session.close();
    },
  };
}

/**
 * Resolves with undefined if the viewer may watch the title. Only asked before it begins: who has begun a film shortly
 * before the rental ends expects to see its end.
 */
async function findRefusal({ choice, meta }: Title): Promise<PlayerResult | undefined> {
  if (choice.isTrailer) return undefined;
  const access = await findAccess(meta);
  if (access === 'play') return undefined;
  if (meta.contentType !== V3_CONTENT_TYPE.EPISODE) return { access };
  // The details of an episode may lack its season.
  const seasonId = meta.seasonId ?? choice.episodeContext?.seasonId;
  return { access, seasonId, episodeId: meta.contentId };
}
