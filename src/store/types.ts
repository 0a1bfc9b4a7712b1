/** Records from the backend that the store keeps. Most fields are optional, because services may leave them out. */

/** `socialLoginType` is "Google", "Facebook" or "Apple ID". */
export interface LinkedProvider {
  socialLoginType?: string;
}

export interface Subscriber {
  customerId?: string;
  name?: string;
  firstName?: string;
  email?: string;
  phoneNumber?: string;
  gender?: string;
  dateOfBirth?: string;
  defaultProfileId?: string;
  primaryLoginType?: string;
  passwordExists?: boolean;
  socialLoginTypes?: LinkedProvider[];
}

export interface TokenDetails {
  accessToken?: string;
  refreshToken?: string;
}

export interface SessionRecord {
  subscriber?: Subscriber;
  tokenDetails?: TokenDetails;
  /** The service's message after signing in. Only analytics uses it. */
  serverResponse?: string;
  status?: boolean;
}

export interface MenuItem {
  id: string;
  tabName?: string;
  /** The untranslated name, by which the app recognises some tabs, for example the radio. */
  defaultTabName?: string;
  /** The page whose rails the tab shows. */
  linkToPage?: string;
  placementType?: string[];
  position?: number;
  menuType?: string;
  menuIcon?: string;
  isSvgIcon?: boolean;
}

export interface ProfileSettings {
  appLanguage?: string;
  audioLanguage?: string;
  subtitleLanguage?: string;
  videoQuality?: string;
  languages?: string[];
  genres?: string[];
}

export interface ProfileRecord extends ProfileSettings {
  id: string;
  profileName?: string;
  profilePhoto?: string;
  pinEnabled?: boolean;
  isDefaultProfile?: boolean;
}

/** All fields are missing until the viewer has chosen a profile. */
export interface CurrentProfile extends Omit<ProfileRecord, 'id' | 'pinEnabled'> {
  profileId?: string;
}

export interface LanguageRecord {
  languageCode: string;
  languageName?: string;
  /** The language's own name for itself, for example "Kiswahili". */
  webAppLanguageName: string;
}

interface ContinueWatchingThresholds {
  /** Seconds after which a film or episode is saved as begun. Only used by televisions. */
  start_threshold?: number;
  /** Share of the duration after which a film or episode counts as finished, for example 0.95. */
  exit_threshold?: number;
  /** Time between two saved positions: in milliseconds for phones and tablets, in seconds for televisions. */
  polling_time_interval?: number;
}

/** The keys are language codes of two or three letters: see `textIn`. */
export type TextsByLanguage = Record<string, string>;

export interface AppUpgrade {
  forceUpgradeVersion?: string;
  forceUpgradeTitle?: TextsByLanguage;
  forceUpgradeMessage?: TextsByLanguage;
  recommendedUpgradeVersion?: string;
  recommendedTitle?: TextsByLanguage;
  recommendedUpgradeMessage?: TextsByLanguage;
}

interface QrCodeLogin {
  /** Seconds between two requests by which a television asks whether it has been signed in. */
  refereshInterval?: number;
  tvSignIn?: { redirectionlink?: string };
  tvSignUp?: { redirectionlink?: string; qrCodeLink?: string };
}

interface ImageService {
  imageServiceUrl?: string;
  qtImageBaseUrl?: string;
  pixoralUrlParams?: string;
  pixoralEnable?: boolean;
  scale?: number;
}

export interface PlatformConfig {
  apiKey?: string;
  countryCode?: string;
  cryptKey?: string;
  isEncryptionEnabled?: boolean;
  /** Base64 key with which one-time codes are encrypted. */
  email?: string;
  /** Base64 key with which passwords are encrypted. */
  other?: string;
  isLoginEncryptionEnabled?: boolean;
  useCaptchaOnLogin?: boolean;
  csaiInfo?: { enableAds?: boolean; vastTag?: string };
  imageService?: ImageService;
  /** For protected streams on televisions. Phones get a certificate with each DRM token. */
  drmCertificateInfo?: { certificateUrl?: string };
  inactivePrompt?: {
    /** Minutes without a key press or touch until the player asks whether the viewer is still watching. */
    waitTime?: number;
    /** Seconds that the viewer has to answer this question. */
    PopUp_threshold?: number;
  };
  continueWatching?: {
    movie?: ContinueWatchingThresholds;
    web_series?: ContinueWatchingThresholds;
  };
  recommendation?: string;
  appUpgrade?: AppUpgrade;
  config?: {
    /** Key with which the URLs of streams are decrypted. */
    input?: string;
    /** Seconds until the viewer can request another one-time code. */
    otpTimer?: number;
    allowedCountryForPhoneLogin?: string[];
    numberOfProfiles?: number;
    videoQuality?: string[];
    genre?: string[];
    languages?: string[];
    languageCodeMapping?: Record<string, string>;
    concurrency?: {
      enabled?: boolean;
      /** Seconds between the requests that keep a playback session alive. */
      playbackSessionInterval?: number;
    };
    qrCodeLogin?: QrCodeLogin;
  };
}

export interface FeatureFlags {
  login?: { emailID_with_OTP?: boolean; mobileNumber_with_OTP?: boolean };
  subscription?: { showAddSubscriptionOnProfileCreation?: boolean };
}

/** Limits a request for packs to one film, series or channel. `source` is the page that the viewer comes from. */
export interface PackQuery {
  contentId?: string;
  contentType?: string;
  source?: string;
}

export interface PackRecord {
  id?: string;
  buyCode?: string;
  name?: string;
  planType?: string;
  currency?: string;
  price?: string;
  packDuration?: number;
  packDurationUnit?: string;
  channelCount?: number;
  aggregateChannels?: { id?: string; imageUrl?: string }[];
  packExts?: { displayName?: string; colourCode?: string; features?: string[] };
  /** The query of the request that returned this pack. */
  offeredFor?: PackQuery;
}

export interface SubscriptionRecord {
  id?: string;
  /** "DTH" for a smart card. */
  type?: string;
  /** "ACTIVE" or, after its end, "INACTIVE". */
  state?: string;
  endDate?: string;
  /** Ids of the profiles that may use the subscription. Without ids, a rental is for all profiles, a pack for none. */
  applicableProfiles?: string[];
  /** The subscription gives access to everything whose offer has one of these names in `entitlement`. */
  entitlements?: string[];
  playbackAllowedOn?: string[];
  pack?: PackRecord;
  smartCard?: { smartCard?: string; packName?: string };
}

export interface SubscriptionDetails {
  subscriptionActive?: boolean;
  subscriptions: SubscriptionRecord[];
  packValidationCode?: string;
}

/** One way to get access to a film, series or channel. */
export interface Offer {
  /** "FREE", "SVOD" for packs or "TVOD" for rentals. */
  subscriptionType?: string;
  entitlement?: string[];
}

export interface ContinueWatchingEntry {
  contentId?: string;
  /** Percentage watched. */
  progress?: number;
  secondsOfContentWatched?: number;
  primary?: boolean;
  contentEditorial?: {
    id?: string;
    /** Seconds. */
    duration?: number;
    /** Seconds watched. */
    watchDuration?: number;
    /** Only for an episode. */
    seasonId?: string;
    seasonNumber?: number;
    episodeNumber?: number;
  };
}

/** Services use either name for the seconds that the viewer has watched. */
export interface ContinueWatchingProgress {
  contentId: string;
  secondsOfContentWatched?: number;
  watchDuration?: number;
}

export interface FooterPage {
  ID?: string;
  PAGE_NAME?: string;
  /** The type of the page: "help center", "terms & conditions", "privacy policy" and others. */
  DESCRIPTION?: string;
  URL?: string;
  /** Picture of a QR code that contains `URL`. */
  QR_CODE?: string;
  ICON_SVG?: string;
}

export interface FooterEntry {
  /** "LINK", "SOCIAL_MEDIA" or "APPS". */
  footerTypes?: string;
  data?: FooterPage;
}

/** Opens a page that no other page links to, for example "/classic/Login". */
export interface SideDoorLink {
  /** The first part of the URL's path: see `sideDoors`. */
  door: string;
  page: string;
  contentType?: string;
  contentId?: string;
}

/** What a link opens. `code` is shown by a television that the viewer wants to sign in. */
export type DeepLinkParams =
  { contentId: string; contentType: string } | { tab: string } | { code: string } | SideDoorLink;

/**
 * What the viewer wanted to do before they had to sign in or choose a profile. `followIntention` continues with it
 * afterwards.
 */
export interface Intention {
  /** The page to open. It can be the home page itself, to select one of its tabs. */
  page?: { name: string; params?: object };
  /** The tab that the viewer came from. The home page shows it after "back". */
  tab?: string;
  /** The film, series or channel whose heart the viewer pressed. */
  favourite?: { id: string; contentType?: string; title?: string };
  /** Arguments for `handleSubscriptionEntryFlow`, if the viewer wanted to subscribe. */
  plans?: { entry: object; query?: Record<string, string> };
}
