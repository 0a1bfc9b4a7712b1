import { V3_CONTENT_TYPE } from '#/constants/content';
import type { EpisodeContext } from '#/navigation/params';
import platformFlags from '#/platform/flags';
import type { SavedTracks } from '#/services/records/history';
import type { ContentMeta } from '#/services/records/title';
import type { WatchPosition } from '#/services/watching/calls';
import { findPosition, isWatched, keepPosition } from '#/services/watching/positions';
import { store } from '#/store';
import { selectCwConfigData, selectIsSignedIn } from '#/store/selectors';
import type { PlayerControlStore } from '../controlStore';
import { currentTracks } from '../tracks/offerTracks';
import type { WantedTracks } from '../tracks/trackLists';
import type { PlayerContent } from '../types';

const { MOVIE, TRAILER } = V3_CONTENT_TYPE;

/** Viewers who left earlier than this start again from the beginning. */
const LEAST_SECONDS = 5;

/** Position 0 would remove the film or episode from the watch history, so at least `LEAST_SECONDS` are saved. */
const begunAt = (position = 0) => Math.max(position, LEAST_SECONDS);

export interface ResumePoint {
  /** Seconds. */
  position: number;
  /** The service hasn't told the position yet. */
  isGuess?: boolean;
  /** The languages and the quality that the viewer had chosen last time. Televisions don't get them. */
  tracks?: WantedTracks;
}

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
  contentId: string,
  details: Promise<ContentMeta> | ContentMeta,
): Promise<ResumePoint> {
  if (!selectIsSignedIn(store.getState())) return { position: 0 };
  const { entry, isGuess } = await findPosition(contentId);
  const position = entry?.contentEditorial?.watchDuration ?? 0;
  const beginning = { position: 0, isGuess };
  if (!entry || position <= LEAST_SECONDS) return beginning;
  const { timespan = Number.POSITIVE_INFINITY } = await details;
  // Otherwise a viewer who watches a series again would only see the end of each episode.
  if (isWatched({ progress: entry.progress ?? (position / timespan) * 100 })) return beginning;
  return {
    position,
    isGuess,
    tracks: savedTracks(entry),
  };
}

export function thresholdsOf({ contentType }: PlayerContent) {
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

interface Watched {
  content: PlayerContent;
  /** Seconds. */
  position: number;
  duration: number;
  /** There may only be time for one request. */
  isPageClosing?: boolean;
  /** The next episode, once it has been fetched. */
  next?: {
    meta: Pick<ContentMeta, 'contentId'>;
    episodeContext?: EpisodeContext;
    resume: ResumePoint;
  };
}

/** Reports how far the viewer got, so that playback can continue there on any device. */
export function createResumePoints(control$: PlayerControlStore) {
  /** An equal report isn't sent again: it could overwrite a newer position from another device. */
  let lastReport = '';
  let begunId: string | undefined;

  function positionIn(
    { contentId = '', episodeContext }: Pick<PlayerContent, 'contentId' | 'episodeContext'>,
    watchDuration: number,
    contentDuration?: number,
    endsSeries?: boolean,
  ): WatchPosition {
    const { audioLanguage, subtitleLanguage, videoHeight } = currentTracks(control$);
    const { series, ...episode } = episodeContext ?? {};
    return {
      contentId,
      watchDuration,
      contentDuration,
      savedVideoQuality: videoHeight ?? 'auto',
      savedSubtitleLanguage: subtitleLanguage,
      savedAudioLanguage: audioLanguage,
      episode: series && { seriesId: series.contentId, endsSeries, ...episode },
    };
  }

  const hasResumePoint = ({ contentId, contentType }: PlayerContent) =>
    !!contentId && contentType !== TRAILER && selectIsSignedIn(store.getState());

  return {
    report({ content, position, duration, next, isPageClosing = false }: Watched) {
      const { cwStartThreshold, cwEndThreshold } = thresholdsOf(content);
      const isFinished = duration > 0 && position / duration >= cwEndThreshold;
      // A film or episode still counts as begun when the viewer seeks back to its first seconds.
      const isBegun = isFinished || position >= cwStartThreshold || begunId === content.contentId;
      if (!hasResumePoint(content) || !(isBegun || content.isContinuation)) return;
      if (isBegun) begunId = content.contentId;

      const isOver = isFinished && content.isLastEpisode;
      // A series without seasons is never over: a daily programme has a new last episode tomorrow.
      const leavesHistory = isOver && !content.episodeContext?.series.isOpen;
      const whole = Math.floor(duration);
      // A viewer may close the player during the credits, before the next episode is known. The series then resumes at
      // the position in these credits.
      const reached = isFinished && (isOver || next) ? whole : Math.floor(position);
      const seconds = leavesHistory ? 0 : begunAt(isBegun ? reached : content.startPosition);
      const positions = [positionIn(content, seconds, whole || undefined, leavesHistory)];
      if (isFinished && next) {
        const { meta, episodeContext, resume } = next;
        // Reported last, so that the series resumes there.
        positions.push(
          positionIn({ contentId: meta.contentId, episodeContext }, begunAt(resume.position)),
        );
      }
      const report = JSON.stringify(positions);
      if (report === lastReport) return;
      lastReport = report;
      (isPageClosing ? positions.slice(-1) : positions).forEach(keepPosition);
    },
    restart(content: PlayerContent) {
      lastReport = '';
      begunId = undefined;
      if (hasResumePoint(content)) keepPosition(positionIn(content, 0));
    },
  };
}
