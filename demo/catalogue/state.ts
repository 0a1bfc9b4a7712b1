import type { Account } from '../accounts/state';

export type Progress = {
  contentId: string;
  seconds: number;
  /** Counts up with each report: the latest is the one to resume. */
  order: number;
  savedVideoQuality?: unknown;
  savedSubtitleLanguage?: unknown;
  savedAudioLanguage?: unknown;
};

export type Opinion = 'like' | 'dislike';

/** One account's lists. The app names the profile in some calls only, so profiles share them. */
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
  viewers: new Map<Account, ViewerLists>(),
  reports: 0,
  /** Who is watching, and where. */
  playing: new Map<Account, PlaybackSession>(),
  /** Tokens with which players fetch protected streams and their licences, and until when. */
  licenceTokens: new Map<string, number>(),
  tickets: [] as Record<string, unknown>[],
});

export type CatalogueState = ReturnType<typeof createCatalogueState>;

export const listsOf = ({ viewers }: CatalogueState, account: Account) => {
  let lists = viewers.get(account);
  if (!lists) {
    lists = { favourites: [], progress: new Map(), opinions: new Map() };
    viewers.set(account, lists);
  }
  return lists;
};

export const isLicenceToken = ({ licenceTokens }: CatalogueState, token: unknown) =>
  (licenceTokens.get(String(token ?? '')) ?? 0) > Date.now();
