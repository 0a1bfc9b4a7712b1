import { CONTENT_TYPES_V3 } from '#/constants/content';
import {
  getContinueWatchByContentId,
  primaryEntry,
  type WatchHistoryEntry,
} from '#/services/watching';
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import type { WantedTracks } from '../tracks/trackLists';

/** So little that a viewer would rather begin again. */
const LEAST_SECONDS = 5;

/** Where and how a viewer goes on with a title. */
export interface ResumePoint {
  /** Seconds; 0 for the beginning. */
  position: number;
  /** As they watched it last time. */
  tracks?: WantedTracks;
}

const parseWatchHistoryData = (history: WatchHistoryEntry[] = []) =>
  primaryEntry(history)?.contentEditorial?.watchDuration ?? 0;

function resumePointOf(history: WatchHistoryEntry[]): ResumePoint {
  const position = parseWatchHistoryData(history);
  if (position <= LEAST_SECONDS) return { position: 0 };
  const saved = primaryEntry(history);
  return {
    position,
    tracks: {
      audioLanguage: saved?.savedAudioLanguage,
      subtitleLanguage: saved?.savedSubtitleLanguage,
      videoHeight: Number(saved?.savedVideoQuality) || undefined,
    },
  };
}

/** Never rejects: without an answer the title plays from the beginning. */
export async function fetchResumePoint(contentId: string): Promise<ResumePoint> {
  if (!selectIsSignedIn(store.getState())) return { position: 0 };
  return resumePointOf(
    await getContinueWatchByContentId({ contentId, contentType: CONTENT_TYPES_V3.VOD }),
  );
}
