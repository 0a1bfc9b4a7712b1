/*
 * Turns untyped responses into the platform configuration, the feature flags, a language and the
 * look of a tenant. Each converter is a table given to `record` that pairs a field with the reader
 * for its value, and a nested object gets a nested table. The type arguments come from the types
 * that the store uses, so a table and the state it fills are checked against each other at compile
 * time.
 */
import type { AppUpgrade, FeatureFlags, LanguageRecord, PlatformConfig } from '#/store/types';
import {
  flag,
  id,
  inCapitals,
  list,
  number,
  onPhones,
  record,
  text,
  texts,
  textsByName,
  usual,
} from './reading';

/**
 * The type of one section without null and undefined, so that the section's reader can be typed by
 * its own shape.
 */
type Part<Name extends keyof PlatformConfig> = NonNullable<PlatformConfig[Name]>;
type Setting<Name extends keyof Part<'config'>> = NonNullable<Part<'config'>[Name]>;

/**
 * Used for both `movie` and `web_series`, so a field added here is read for films and series
 * alike.
 */
const thresholds = record<NonNullable<Part<'continueWatching'>['movie']>>({
  start_threshold: number,
  exit_threshold: number,
  polling_time_interval: number,
});

const toAppUpgrade = record<AppUpgrade>({
  forceUpgradeVersion: text,
  forceUpgradeTitle: textsByName,
  forceUpgradeMessage: textsByName,
  recommendedUpgradeVersion: text,
  recommendedTitle: textsByName,
  recommendedUpgradeMessage: textsByName,
});

/**
 * A key is the name in the response as well as in the result, so spellings such as
 * `refereshInterval` can't be changed here alone.
 */
export const toPlatformConfig = record<PlatformConfig>({
  apiKey: usual(text),
  countryCode: usual(text),
  cryptKey: onPhones(text),
  isEncryptionEnabled: onPhones(flag),
  email: text,
  other: text,
  isLoginEncryptionEnabled: flag,
  useCaptchaOnLogin: flag,
  csaiInfo: onPhones(record<Part<'csaiInfo'>>({ enableAds: flag, vastTag: text })),
  imageService: record<Part<'imageService'>>({
    imageServiceUrl: text,
    qtImageBaseUrl: text,
    pixoralUrlParams: text,
    pixoralEnable: flag,
    scale: number,
  }),
  drmCertificateInfo: record<Part<'drmCertificateInfo'>>({ certificateUrl: text }),
  inactivePrompt: record<Part<'inactivePrompt'>>({ waitTime: number, PopUp_threshold: number }),
  continueWatching: record<Part<'continueWatching'>>({ movie: thresholds, web_series: thresholds }),
  recommendation: text,
  appUpgrade: toAppUpgrade,
  config: record<Part<'config'>>({
    input: text,
    otpTimer: number,
    allowedCountryForPhoneLogin: list(inCapitals),
    numberOfProfiles: onPhones(number),
    videoQuality: texts,
    genre: texts,
    languages: texts,
    languageCodeMapping: textsByName,
    concurrency: onPhones(
      record<Setting<'concurrency'>>({ enabled: flag, playbackSessionInterval: number }),
    ),
    qrCodeLogin: record<Setting<'qrCodeLogin'>>({
      refereshInterval: number,
      tvSignIn: record<{ redirectionlink?: string }>({ redirectionlink: text }),
      tvSignUp: record<{ redirectionlink?: string; qrCodeLink?: string }>({
        redirectionlink: text,
        qrCodeLink: text,
      }),
    }),
  }),
});

export const toFeatureFlags = record<FeatureFlags>({
  login: record<NonNullable<FeatureFlags['login']>>({
    emailID_with_OTP: flag,
    mobileNumber_with_OTP: flag,
  }),
  subscription: record<NonNullable<FeatureFlags['subscription']>>({
    showAddSubscriptionOnProfileCreation: flag,
  }),
});

export const toLanguage = record<LanguageRecord>({
  languageCode: id,
  languageName: text,
  // Falls back from the language's own name to `languageName` and then to the code: a record with
  // just the code "sw" is shown as "sw". `??` passes over null and undefined only, so an empty own
  // name still ends the search.
  webAppLanguageName: (ownName, { languageName, languageCode }) =>
    id(ownName ?? languageName ?? languageCode),
});

/** The look of the operator's brand. With the `tenantCode` "master", the app keeps its own look. */
export interface Tenant {
  tenantCode?: string;
  primaryColor?: string;
  secondaryColor?: string;
  logoFilePath?: string;
  /** Further values of the app's theme, and `cloudFront`, the URL of the server that has the file `logoFilePath`. */
  auxData?: Record<string, string>;
}

export const toTenant = record<Tenant>({
  tenantCode: text,
  primaryColor: text,
  secondaryColor: text,
  logoFilePath: text,
  auxData: textsByName,
});
