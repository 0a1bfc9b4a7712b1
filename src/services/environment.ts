import { serviceOrigin } from '#/platform/serviceOrigin';

/**
 * What a build knows of its deployment. Each setting comes from the environment variable beside it,
 * read when the bundle is made; that is why every name is written out.
 */
export const envConfig = {
  /** Address of the platform's services, with a closing slash. */
  baseUrl: process.env.EXPO_PUBLIC_BASE_URL || serviceOrigin,
  /** Sent with every request. */
  tenantIdentifier: process.env.EXPO_PUBLIC_TENANT_IDENTIFIER || 'master',
  /** Names this app to the configuration services until the configuration has answered. */
  platformId: process.env.EXPO_PUBLIC_PLATFORM_ID || 'mivo-demo',
  /** `protocol` and `tenantUrl`, the host of the web app, begin the links that viewers share. */
  protocol: process.env.EXPO_PUBLIC_PROTOCOL || 'https://',
  tenantUrl: process.env.EXPO_PUBLIC_TENANT_URL || 'mivo.example',

  /** Site keys of the captcha's challenge (V2) and of its hidden check (V3). */
  recaptcha_sitekey_V2: process.env.EXPO_PUBLIC_RECAPTCHA_SITEKEY_V2 || '',
  recaptcha_sitekey_V3: process.env.EXPO_PUBLIC_RECAPTCHA_SITEKEY_V3 || '',

  /** The operator's support: a number with its plus sign, and the one that its chat goes by, without. */
  supportPhoneNumber: process.env.EXPO_PUBLIC_SUPPORT_PHONE_NUMBER || '+255000000000',
  supportEmailAddress: process.env.EXPO_PUBLIC_SUPPORT_EMAIL_ADDRESS || 'help@example.com',
  supportChatNumber: process.env.EXPO_PUBLIC_SUPPORT_CHAT_NUMBER || '255000000000',
  supportChatWebAddress: process.env.EXPO_PUBLIC_SUPPORT_CHAT_WEB_ADDRESS || 'https://wa.me',

  /** The market, as favourites and watch history name it. */
  region: process.env.EXPO_PUBLIC_REGION || 'Malaysia',
  /** The country that payments are made in. */
  paymentCountryCode: process.env.EXPO_PUBLIC_PAYMENT_COUNTRY_CODE || 'IN',
  /** Countries offered for phone numbers when the platform names none; the first one is chosen. */
  phoneCountries: (process.env.EXPO_PUBLIC_PHONE_COUNTRIES || 'TZ,KE,UG,MW').split(','),
  /** Rails of recommended titles: beside a series, and beside anything else. */
  seriesRecommendationRail:
    process.env.EXPO_PUBLIC_SERIES_RECOMMENDATION_RAIL || '66d5aaf3b6b77329c550b864',
  recommendationRail: process.env.EXPO_PUBLIC_RECOMMENDATION_RAIL || '66a0a45890199226da34f1a5',
};
