import type { ContinueWatchingEntry } from '#/store/types';
import { flag, number, onPhones, record, text } from './reading';

/** Saved with the position in a film or episode, which then resumes in the same quality and languages. */
export interface SavedTracks {
  /** The height of the picture in pixels, or "auto". */
  savedVideoQuality?: string | number;
  savedSubtitleLanguage?: string;
  savedAudioLanguage?: string;
}

export interface WatchHistoryEntry extends ContinueWatchingEntry, SavedTracks {}

const toTitle = record<NonNullable<ContinueWatchingEntry['contentEditorial']>>({
  id: text,
  duration: number,
  watchDuration: number,
  seasonId: onPhones(text),
  seasonNumber: number,
  episodeNumber: (position, { episodeNo }) => number(position ?? episodeNo),
});

export const toWatchHistoryEntry = record<WatchHistoryEntry>({
  contentId: (contentId, { contentEditorial }) => text(contentId) ?? toTitle(contentEditorial).id,
  progress: number,
  primary: flag,
  secondsOfContentWatched: number,
  savedVideoQuality: onPhones(text),
  savedSubtitleLanguage: onPhones(text),
  savedAudioLanguage: onPhones(text),
  contentEditorial: (title, { secondsOfContentWatched }) => ({
    watchDuration: number(secondsOfContentWatched),
    ...toTitle(title),
  }),
});
