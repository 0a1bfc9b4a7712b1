/*
 * Holds what the demo remembers about viewers, playback sessions and licence tokens, in memory
 * only. One state object is created and then passed to the functions that read or change it. The
 * lists of a profile are made on first use from its past viewing and are then kept, so later
 * changes apply to the same object.
 */
import type { Account, Profile } from '../accounts/account';
import { newToken } from '../accounts/state';
import { pastViewing } from './pastViewing';

export type Progress = {
  contentId: string;
  seconds: number;
  /** Increases with every report, so the highest number is the title watched last. */
  order: number;
  savedVideoQuality?: unknown;
  savedSubtitleLanguage?: unknown;
  savedAudioLanguage?: unknown;
};

type Opinion = 'like' | 'dislike';

/** Favourites, opinions and watch history of a profile. */
export type ViewerLists = {
  favourites: string[];
  progress: Map<string, Progress>;
  opinions: Map<string, Opinion>;
};

export type PlaybackSession = {
  deviceId: string;
  token: string;
  contentId: string;
  validUntil: number;
};

export const createCatalogueState = () => ({
  viewers: new Map<Profile, ViewerLists>(),
  reports: 0,
  /** The current playback session of each account. */
  playing: new Map<Account, PlaybackSession>(),
  /** Licence tokens for protected streams, with their expiry times. */
  licenceTokens: new Map<string, number>(),
  tickets: [] as Record<string, unknown>[],
});

export type CatalogueState = ReturnType<typeof createCatalogueState>;

export const listsOf = ({ viewers }: CatalogueState, profile: Profile) => {
  let lists = viewers.get(profile);
  if (!lists) {
    const { favourites = [], begun = [] } = pastViewing[profile.id] ?? {};
    // Past viewing is listed with the latest first, so the orders 0, -1 and -2 keep that sequence
    // and stay below any positive number.
    const progress = begun.map(([contentId, seconds], index) => ({
      contentId,
      seconds,
      order: -index,
    }));
    // The favourites are copied, so that changes by a viewer don't reach the shared past viewing.
    lists = {
      favourites: [...favourites],
      progress: new Map(progress.map((one) => [one.contentId, one])),
      opinions: new Map(),
    };
    viewers.set(profile, lists);
  }
  return lists;
};

const licenceLife = 6 * 3_600_000;

export const newLicenceToken = ({ licenceTokens }: CatalogueState) => {
  const token = newToken();
  licenceTokens.set(token, Date.now() + licenceLife);
  return token;
};

/**
 * An unknown or missing token counts as expired at 0. Checking doesn't use up a token, so it works
 * repeatedly for six hours.
 */
export const isLicenceToken = ({ licenceTokens }: CatalogueState, token: unknown) =>
  (licenceTokens.get(String(token ?? '')) ?? 0) > Date.now();
