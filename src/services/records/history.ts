import type { ContinueWatchingEntry } from '#/store/records';
import { flag, number, record, text } from './reading';

/** The quality and languages with which the viewer last watched a title. */
export interface SavedTracks {
  /** A height, or "auto". */
  savedVideoQuality?: string | number;
  savedSubtitleLanguage?: string;
  savedAudioLanguage?: string;
}

/** How far the viewer got in a film or an episode. */
export interface WatchHistoryEntry extends ContinueWatchingEntry, SavedTracks {}

const toTitle = record<NonNullable<ContinueWatchingEntry['contentEditorial']>>({
  id: text,
  duration: number,
  watchDuration: number,
  seasonId: text,
  seasonNumber: number,
  episodeNumber: (position, { episodeNo }) => number(position ?? episodeNo),
});

export const toWatchHistoryEntry = record<WatchHistoryEntry>({
  contentId: (contentId, { contentEditorial }) => text(contentId) ?? toTitle(contentEditorial).id,
  progress: number,
  primary: flag,
  secondsOfContentWatched: number,
  savedVideoQuality: text,
  savedSubtitleLanguage: text,
  savedAudioLanguage: text,
  contentEditorial: (title, { secondsOfContentWatched }) => ({
    watchDuration: number(secondsOfContentWatched),
    ...toTitle(title),
  }),
});
