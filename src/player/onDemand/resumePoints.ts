import { V3_CONTENT_TYPE } from '#/constants/content';
import platformFlags from '#/platform/flags';
import type { SavedTracks } from '#/services/readers/history';
import type { ContentMeta } from '#/services/readers/title';
import type { WatchPosition } from '#/services/watching/calls';
import { findPosition, isWatched, keepPosition } from '#/services/watching/positions';
import { store } from '#/store';
import { selectCwConfigData, selectIsSignedIn } from '#/store/selectors';
import type { PlayerControlStore } from '../controlStore';
import { wantedTracks } from '../tracks/offerTracks';
import type { WantedTracks } from '../tracks/trackLists';
import type { PlayerContent } from '../types';
import {
  type Choice,
  type CurrentTitle,
  isLastEpisode,
  nextEpisodeOf,
  type ResumePoint,
} from './currentTitle';

const { MOVIE, TRAILER } = V3_CONTENT_TYPE;

/** Viewers who left earlier than this start again from the beginning. */
const LEAST_SECONDS = 5;

/** Position 0 would remove the film or episode from the watch history, so at least `LEAST_SECONDS` are saved. */
const begunAt = (position = 0) => Math.max(position, LEAST_SECONDS);

function savedTracks(entry: SavedTracks): WantedTracks | undefined {
  const { savedAudioLanguage, savedSubtitleLanguage, savedVideoQuality } = entry;
  if (!savedAudioLanguage && !savedSubtitleLanguage && !savedVideoQuality) return undefined;
  return {
    audioLanguage: savedAudioLanguage,
    subtitleLanguage: savedSubtitleLanguage,
    videoHeight: Number(savedVideoQuality) || undefined,
  };
}

export async function fetchResumePoint(
  { contentId, episodeContext }: Choice,
  details: Promise<ContentMeta> | ContentMeta,
): Promise<ResumePoint> {
  if (!selectIsSignedIn(store.getState())) return { position: 0 };
  const seriesId = episodeContext?.series.contentId;
  const { entry, isGuess } = await findPosition({ contentId, seriesId });
  const position = entry?.contentEditorial?.watchDuration ?? 0;
  const beginning = { position: 0, isGuess };
  if (!entry || position <= LEAST_SECONDS) return beginning;
  const { timespan = Number.POSITIVE_INFINITY } = await details;
  // Otherwise a viewer who watches a series again would only see the end of each episode.
  if (isWatched({ progress: entry.progress ?? (position / timespan) * 100 })) {
    return { ...beginning, isSeen: true };
  }
  return {
    position,
    isGuess,
    tracks: savedTracks(entry),
  };
}

export function thresholdsOf({ contentType }: Pick<PlayerContent, 'contentType'>) {
  const all = selectCwConfigData(store.getState());
  const own = contentType === MOVIE ? all?.movie : all?.web_series;
  const { isTV } = platformFlags;
  /** Milliseconds between two reports. The configuration has seconds for televisions, milliseconds for phones. */
  const cwPollingInterval = (own?.polling_time_interval ?? 0) * (isTV ? 1000 : 1) || 10_000;
  return {
    cwPollingInterval,
    /** Seconds after which a film or episode counts as begun. On phones, this is always one polling interval. */
    cwStartThreshold: Math.max((isTV && own?.start_threshold) || 0, cwPollingInterval / 1000),
    /** Share of the duration after which a film or episode counts as watched. */
    cwEndThreshold: own?.exit_threshold ?? 0.95,
  };
}

interface Report {
  control$: PlayerControlStore;
  /** No other device can have played the title since. See `playClock.ts`. */
  hasPlayedLast: boolean;
}

/** Reports how far the viewer got, so that playback can continue at `position` on any device. */
export function reportPosition(
  current: CurrentTitle,
  position: number,
  { control$, hasPlayedLast }: Report,
) {
  const { choice, title, duration, isContinuation } = current;
  const { contentType, isTrailer } = choice;
  const hasHistory = !isTrailer && contentType !== TRAILER && selectIsSignedIn(store.getState());
  if (!title || !hasHistory) return;

  const { audioLanguage, subtitleLanguage, videoHeight } = wantedTracks(control$);
  const whole = Math.floor(duration);

  const positionIn = (
    { contentId, episodeContext }: Choice,
    watchDuration: number,
    isGuess?: boolean,
  ): WatchPosition => {
    const { series, ...episode } = episodeContext ?? {};
    return {
      contentId,
      watchDuration,
      savedVideoQuality: videoHeight ?? 'auto',
      savedSubtitleLanguage: subtitleLanguage,
      savedAudioLanguage: audioLanguage,
      episode: series && { seriesId: series.contentId, ...episode },
      isGuess,
    };
  };

  const { cwStartThreshold, cwEndThreshold } = thresholdsOf(choice);
  const isFinished = duration > 0 && position / duration >= cwEndThreshold;
  // A film or episode still counts as begun when the viewer seeks back to its first seconds.
  current.isBegun ||= isFinished || position >= cwStartThreshold;
  // An episode that was watched to the end keeps its full bar if the viewer only looks into it.
  if (!current.isBegun && (!isContinuation || title.resume.isSeen)) return;

  const next = nextEpisodeOf(current);
  const isOver = isFinished && isLastEpisode(current);
  // A series without seasons is never over: a daily programme has a new last episode tomorrow.
  const leavesHistory = isOver && !choice.episodeContext?.series.isOpen;
  // A viewer may close the player during the credits, before the next episode is known. The series then resumes at the
  // position in these credits.
  const reached = isFinished && (isOver || next) ? whole : Math.floor(position);
  const seconds = leavesHistory ? 0 : begunAt(current.isBegun ? reached : title.resume.position);
  const own = positionIn(choice, seconds, title.resume.isGuess && !hasPlayedLast);
  const positions: WatchPosition[] = [
    {
      ...own,
      contentDuration: whole || undefined,
      episode: own.episode && { ...own.episode, endsSeries: leavesHistory },
    },
  ];
  // Reported last, so that the series resumes there. Without this report, it resumes after the finished episode, too,
  // so the next one keeps its full bar if the viewer has already watched it.
  if (isFinished && next && !next.resume.isSeen) {
    // It is a guess, because another device may have played the next one meanwhile.
    positions.push(positionIn(next.choice, begunAt(next.resume.position), true));
  }
  const report = JSON.stringify(positions);
  // An equal report isn't sent again: it could overwrite a newer position from another device.
  if (report === current.lastReport) return;
  current.lastReport = report;
  for (const one of positions) keepPosition(one, hasPlayedLast);
}
