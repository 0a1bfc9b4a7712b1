/*
 * Builds the configuration and the feature flags that the routes in `platform/index.ts` send to
 * the app. Some values are fixed, others come from the control state, so that an order such as a
 * new `apiKey` or a forced version shows up in the next configuration that is requested. Links to
 * the platform itself start with the given origin, and the keys from `keys.ts` are handed out here
 * under other field names.
 */
import { addressKey, codeKey, passwordKey, playUrlKey } from './keys';
import { inAllLanguages, languages, ownNames } from './platform/languages';
import type { DemoState } from './state';

/**
 * Sent next to the configuration, in the same record.
 */
export const platformId = 'mivo-demo';

/**
 * The interval is ten seconds for all devices, but televisions get it as 10 and others as 10000,
 * because they count in different units.
 */
const continueWatchingThresholds = (platform: string) => {
  const seconds = 10;
  // Finds "TV" anywhere and in any case, so "androidtv" counts as well. An empty platform is no
  // television.
  const isTelevision = /TV/i.test(platform);
  return {
    start_threshold: 5,
    exit_threshold: 0.95,
    polling_time_interval: isTelevision ? seconds : seconds * 1000,
  };
};

/** Returns the configuration for the app. `PlatformConfig` in the app describes the fields and their units. */
export const platformConfiguration = (
  { control }: DemoState,
  origin: string,
  platform: string,
) => ({
  apiKey: control.apiKey,
  countryCode: 'TZ',
  cryptKey: addressKey,
  isEncryptionEnabled: true,
  email: codeKey,
  other: passwordKey,
  isLoginEncryptionEnabled: true,
  useCaptchaOnLogin: control.captcha,
  csaiInfo: { enableAds: false, vastTag: '' },
  imageService: {
    // Empty, because the demo has no service that resizes pictures. The app then fetches them in their original size.
    imageServiceUrl: '',
    qtImageBaseUrl: `${origin}/`,
    pixoralEnable: false,
    scale: 1,
  },
  drmCertificateInfo: { certificateUrl: `${origin}/drm-service/v1/certificate` },
  inactivePrompt: { waitTime: 180, PopUp_threshold: 60 },
  continueWatching: {
    movie: continueWatchingThresholds(platform),
    web_series: continueWatchingThresholds(platform),
  },
  appUpgrade: {
    forceUpgradeVersion: control.forcedVersion,
    forceUpgradeTitle: inAllLanguages('Time for an update'),
    forceUpgradeMessage: inAllLanguages(
      'This version of Mivo is no longer supported. Please install the new one.',
    ),
    recommendedUpgradeVersion: control.recommendedVersion,
    recommendedTitle: inAllLanguages('A new version is here'),
    recommendedUpgradeMessage: inAllLanguages('It starts faster and looks better.'),
  },
  config: {
    input: playUrlKey,
    otpTimer: '60',
    qrCodeLogin: {
      refereshInterval: 3,
      tvSignIn: { redirectionlink: `${origin}/tv` },
      tvSignUp: {
        redirectionlink: `${origin}/app/`,
        qrCodeLink: 'login/v1/smart-tv/pub/sign-up',
      },
    },
    allowedCountryForPhoneLogin: ['tz', 'ke', 'ug', 'mw'],
    numberOfProfiles: '5',
    videoQuality: ['Auto', '480P', '360P', '240P'],
    genre: [
      'Action',
      'Adventure',
      'Comedy',
      'Crime',
      'Documentary',
      'Drama',
      'Family',
      'Fantasy',
      'Music',
      'Mystery',
      'Nature',
      'Romance',
      'Science Fiction',
      'Sports',
      'Thriller',
    ],
    languages: Object.values(languages).map(({ name }) => name),
    languageCodeMapping: ownNames,
    concurrency: { enabled: true, playbackSessionInterval: 60 },
  },
});

/**
 * The same for all requests: unlike the configuration, these flags don't depend on the control
 * state.
 */
export const featureFlags = {
  login: { emailID_with_OTP: true, mobileNumber_with_OTP: true },
  subscription: { showAddSubscriptionOnProfileCreation: false },
};
