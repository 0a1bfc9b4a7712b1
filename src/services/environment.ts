import { serviceOrigin } from '#/platform/serviceOrigin';

/** Gives the settings a type, which the variables don't have. */
const setting = (value: string | undefined, standard: string) => value || standard;

/**
 * What a build knows of its deployment. Each setting comes from the environment variable beside it,
 * read when the bundle is made; that is why every name is written out.
 */
export const envConfig = {
  /** Address of the platform's services, with a closing slash. */
  baseUrl: setting(process.env.EXPO_PUBLIC_BASE_URL, serviceOrigin),
  /** Sent with every request. */
  tenantIdentifier: setting(process.env.EXPO_PUBLIC_TENANT_IDENTIFIER, 'master'),
  /** Names this app to the configuration services until the configuration has answered. */
  platformId: setting(process.env.EXPO_PUBLIC_PLATFORM_ID, 'mivo-demo'),
  /** `protocol` and `tenantUrl`, the host of the web app, begin the links that viewers share. */
  protocol: setting(process.env.EXPO_PUBLIC_PROTOCOL, 'https://'),
  tenantUrl: setting(process.env.EXPO_PUBLIC_TENANT_URL, 'mivo.example'),

  /** What a protected picture is marked with comes from here: service, tenant's code, surfaces. */
  watermarkUrl: setting(
    process.env.EXPO_PUBLIC_WATERMARK_URL,
    'https://watermark.example/master/qm/v2/surfaces',
  ),

  /** Site keys of the captcha's challenge (V2) and of its hidden check (V3). */
  recaptcha_sitekey_V2: setting(process.env.EXPO_PUBLIC_RECAPTCHA_SITEKEY_V2, ''),
  recaptcha_sitekey_V3: setting(process.env.EXPO_PUBLIC_RECAPTCHA_SITEKEY_V3, ''),

  /** The operator's support: a number with its plus sign, and the one that its chat goes by, without. */
  supportPhoneNumber: setting(process.env.EXPO_PUBLIC_SUPPORT_PHONE_NUMBER, '+255000000000'),
  supportEmailAddress: setting(process.env.EXPO_PUBLIC_SUPPORT_EMAIL_ADDRESS, 'help@example.com'),
  supportChatNumber: setting(process.env.EXPO_PUBLIC_SUPPORT_CHAT_NUMBER, '255000000000'),
  supportChatWebAddress: setting(process.env.EXPO_PUBLIC_SUPPORT_CHAT_WEB_ADDRESS, 'https://wa.me'),

  /**
   * The market by which the platform files favourites and watch history, and the country that its payment service was
   * set up in. Both are the platform's own: neither follows `homeCountry`.
   */
  region: setting(process.env.EXPO_PUBLIC_REGION, 'Malaysia'),
  paymentCountryCode: setting(process.env.EXPO_PUBLIC_PAYMENT_COUNTRY_CODE, 'IN'),
  /** Whose phone numbers are taken when the platform names no countries; `homeCountry` is chosen at first. */
  phoneCountries: setting(process.env.EXPO_PUBLIC_PHONE_COUNTRIES, 'TZ,KE,UG,MW').split(','),
  homeCountry: setting(process.env.EXPO_PUBLIC_HOME_COUNTRY, 'TZ'),
  homeDialCode: setting(process.env.EXPO_PUBLIC_HOME_DIAL_CODE, '+255'),
  /** What phones and tablets speak until their viewer has chosen: what most of them speak at home. */
  firstLanguage: setting(process.env.EXPO_PUBLIC_FIRST_LANGUAGE, 'swa'),
};
