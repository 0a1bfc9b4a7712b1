export type SocialProvider = 'GOOGLE' | 'FACEBOOK' | 'APPLE';

/** Resolves with undefined if the viewer cancels. */
export type GetProviderToken = (provider: SocialProvider) => Promise<string | undefined>;

export type IsProviderKnown = (provider: SocialProvider) => boolean;
