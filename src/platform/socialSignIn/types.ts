export type SocialProvider = 'GOOGLE' | 'FACEBOOK' | 'APPLE';

/** The provider's proof of who signed in; nothing when the viewer changed their mind. */
export type GetProviderToken = (provider: SocialProvider) => Promise<string | undefined>;

export type IsProviderKnown = (provider: SocialProvider) => boolean;
