/** Records of the platform's services that the store keeps. Every field may be missing in an answer. */

/** An account of another service that signs the viewer in: "Google", "Facebook" or "Apple ID". */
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
  /** The service's message of the sign-in. */
  serverResponse?: string;
  status?: boolean;
}

export interface MenuItem {
  id: string;
  tabName?: string;
  /** Its first name, by which the app knows some tabs. */
  defaultTabName?: string;
  /** The page whose rails the tab shows. */
  linkToPage?: string;
  placementType?: string[];
  position?: number;
  menuType?: string;
  menuIcon?: string;
  isSvgIcon?: boolean;
}

/** What viewers choose for their profile. `saveProfileSetting` changes one of them. */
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

/** The chosen profile; without fields until one is chosen. */
export interface CurrentProfile extends Omit<ProfileRecord, 'id' | 'pinEnabled'> {
  profileId?: string;
}

export interface LanguageRecord {
  languageCode: string;
  languageName?: string;
  /** As its speakers write it. */
  webAppLanguageName: string;
}

interface ContinueWatchingThresholds {
  /** Seconds. */
  start_threshold?: number;
  /** Share of the duration. */
  exit_threshold?: number;
  /** Milliseconds on phones and tablets, seconds on televisions. */
  polling_time_interval?: number;
}

/** By codes of two or three letters: see `textIn`. */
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
  /** Seconds between two pairing status requests. */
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

/** The platform configuration, fetched at start. */
export interface PlatformConfig {
  apiKey?: string;
  countryCode?: string;
  cryptKey?: string;
  isEncryptionEnabled?: boolean;
  /** Base64 text of the key for one-time codes and e-mail texts. */
  email?: string;
  /** Base64 text of the key for passwords. */
  other?: string;
  isLoginEncryptionEnabled?: boolean;
  useCaptchaOnLogin?: boolean;
  csaiInfo?: { enableAds?: boolean; vastTag?: string };
  imageService?: ImageService;
  inactivePrompt?: {
    /** Minutes. */
    waitTime?: number;
    /** Seconds. */
    PopUp_threshold?: number;
  };
  continueWatching?: {
    movie?: ContinueWatchingThresholds;
    web_series?: ContinueWatchingThresholds;
  };
  /** The rail of titles that search recommends. */
  recommendation?: string;
  appUpgrade?: AppUpgrade;
  config?: {
    /** Text of the key for play URLs. */
    input?: string;
    /** Seconds until a one-time code can be asked for again. */
    otpTimer?: number;
    allowedCountryForPhoneLogin?: string[];
    numberOfProfiles?: number;
    videoQuality?: string[];
    genre?: string[];
    languages?: string[];
    languageCodeMapping?: Record<string, string>;
    concurrency?: {
      enabled?: boolean;
      /** Seconds. */
      playbackSessionInterval?: number;
    };
    qrCodeLogin?: QrCodeLogin;
  };
}

export interface FeatureFlags {
  login?: { emailID_with_OTP?: boolean; mobileNumber_with_OTP?: boolean };
  subscription?: { showAddSubscriptionOnProfileCreation?: boolean };
}

/** Where the viewer comes from, and for what. */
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
  /** The question that the service answered with it. */
  offeredFor?: PackQuery;
}

export interface SubscriptionRecord {
  id?: string;
  /** "DTH" for a smart card. */
  type?: string;
  /** "ACTIVE" while it runs, "INACTIVE" once it has ended. */
  state?: string;
  endDate?: string;
  /** Their ids. A rental that names none is for all. */
  applicableProfiles?: string[];
  /** What it opens, as the offers of titles name it. */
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

/** What opens a title or channel. */
export interface Offer {
  /** "FREE", "SVOD" for packs or "TVOD" for rentals. */
  subscriptionType?: string;
  entitlement?: string[];
}

/** Where a viewer left a film or an episode. */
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
    /** Of an episode. */
    seasonId?: string;
    seasonNumber?: number;
    episodeNumber?: number;
  };
}

/** What the players report about a position; the service names the seconds in two ways. */
export interface ContinueWatchingProgress {
  contentId: string;
  secondsOfContentWatched?: number;
  watchDuration?: number;
}

export interface FooterPage {
  ID?: string;
  PAGE_NAME?: string;
  /** What kind of page it is: "help center", "terms & conditions", "privacy policy" and others. */
  DESCRIPTION?: string;
  URL?: string;
  /** A picture of the address. */
  QR_CODE?: string;
  ICON_SVG?: string;
}

export interface FooterEntry {
  /** "LINK", "SOCIAL_MEDIA" or "APPS". */
  footerTypes?: string;
  data?: FooterPage;
}

/** A page that only its address leads to, and the title that it is about. */
export interface SideDoorLink {
  /** The first word of the address: see `sideDoors`. */
  door: string;
  page: string;
  contentType?: string;
  contentId?: string;
}

/** A link to a title, a tab, the pairing of a television, or one of the pages that nothing else leads to. */
export type DeepLinkParams =
  { contentId: string; contentType: string } | { tab: string } | { code: string } | SideDoorLink;

/**
 * What somebody wanted who has to sign in, or to say who is watching, first. It is done after that, in this order:
 * see `signInFor` and `followIntention`.
 */
export interface Intention {
  /** Opened above the home page; the home page itself may be named to choose one of its tabs. */
  page?: { name: string; params?: object };
  /** Of the home page below it: where they came from. */
  tab?: string;
  /** The title or channel whose heart was pressed. */
  favourite?: { id: string; contentType?: string; title?: string };
  /** What plans were asked for: the arguments of `handleSubscriptionEntryFlow`. */
  plans?: { entry: object; query?: Record<string, string> };
}
