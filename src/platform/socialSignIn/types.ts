export type SocialProvider = 'GOOGLE' | 'FACEBOOK' | 'APPLE';

/**
 * Signs the viewer in with the provider. Resolves with the provider's token, or with undefined if the viewer cancels.
 */
export type GetProviderToken = (provider: SocialProvider) => Promise<string | undefined>;

export type IsProviderKnown = (provider: SocialProvider) => boolean;
