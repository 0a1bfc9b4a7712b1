import { CONTENT_TYPES_V3 } from '#/constants/content';
import { knownPlace, type WatchHistoryEntry } from '#/services/places';
import { getContinueWatchByContentId, primaryEntry } from '#/services/watching';
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { within } from '#/utils/timing';
import type { WantedTracks } from '../tracks/trackLists';

/** So little that a viewer would rather begin again. */
const LEAST_SECONDS = 5;

/** A film waits no longer for the place to resume at. In milliseconds. */
const TIMEOUT = 2000;

/** Where and how a viewer goes on with a title. */
export interface ResumePoint {
  /** Seconds; 0 for the beginning. */
  position: number;
  /** The viewer may have gone on elsewhere. */
  isGuess?: boolean;
  /** As they watched it last time. */
  tracks?: WantedTracks;
}

function resumePointOf(saved?: WatchHistoryEntry): ResumePoint {
  const position = saved?.contentEditorial?.watchDuration ?? 0;
  const isGuess = saved?.isGuess;
  if (position <= LEAST_SECONDS) return { position: 0, isGuess };
  return {
    position,
    isGuess,
    tracks: {
      audioLanguage: saved?.savedAudioLanguage,
      subtitleLanguage: saved?.savedSubtitleLanguage,
      videoHeight: Number(saved?.savedVideoQuality) || undefined,
    },
  };
}

/** Never rejects. Without an answer it is what the device knows; nothing says that there may be a place all the same. */
export async function fetchResumePoint(contentId: string): Promise<ResumePoint | undefined> {
  if (!selectIsSignedIn(store.getState())) return { position: 0 };
  const answer = getContinueWatchByContentId({ contentId, contentType: CONTENT_TYPES_V3.VOD });
  const history = await within(TIMEOUT, answer).catch(() => undefined);
  if (history) return resumePointOf(primaryEntry(history));
  const known = knownPlace(contentId);
  return known && resumePointOf(known);
}
