import { serviceOrigin } from '#/platform/serviceOrigin';

const setting = (value: string | undefined, standard: string) => value || standard;

/**
 * Settings of a deployment. The bundler replaces `process.env.EXPO_PUBLIC_…` by its value only if the name is written
 * out, so these lines can't be a loop.
 */
export const envConfig = {
  baseUrl: setting(process.env.EXPO_PUBLIC_BASE_URL, serviceOrigin),
  /** Identifies the operator in a header of every request to the backend. */
  tenantIdentifier: setting(process.env.EXPO_PUBLIC_TENANT_IDENTIFIER, 'master'),
  /** Identifies this app in requests for its menu and texts, until the fetched configuration contains another id. */
  platformId: setting(process.env.EXPO_PUBLIC_PLATFORM_ID, 'mivo-demo'),
  /** Links that viewers share begin with `protocol` and `tenantUrl`, the host of the web app. */
  protocol: setting(process.env.EXPO_PUBLIC_PROTOCOL, 'https://'),
  tenantUrl: setting(process.env.EXPO_PUBLIC_TENANT_URL, 'mivo.example'),

  /** The service that draws watermarks over protected videos. The path contains the operator's code, here "master". */
  watermarkUrl: setting(
    process.env.EXPO_PUBLIC_WATERMARK_URL,
    'https://watermark.example/master/qm/v2/surfaces',
  ),

  /** Site keys of the captcha: V2 shows a challenge, V3 works without the viewer noticing. */
  recaptcha_sitekey_V2: setting(process.env.EXPO_PUBLIC_RECAPTCHA_SITEKEY_V2, ''),
  recaptcha_sitekey_V3: setting(process.env.EXPO_PUBLIC_RECAPTCHA_SITEKEY_V3, ''),

  supportPhoneNumber: setting(process.env.EXPO_PUBLIC_SUPPORT_PHONE_NUMBER, '+255000000000'),
  supportEmailAddress: setting(process.env.EXPO_PUBLIC_SUPPORT_EMAIL_ADDRESS, 'help@example.com'),
  /** Without a plus sign, which links to the chat don't accept. */
  supportChatNumber: setting(process.env.EXPO_PUBLIC_SUPPORT_CHAT_NUMBER, '255000000000'),
  supportChatWebAddress: setting(process.env.EXPO_PUBLIC_SUPPORT_CHAT_WEB_ADDRESS, 'https://wa.me'),

  /**
   * The backend expects these values for every viewer: `region` in requests for favourites and the watch history,
   * `paymentCountryCode` in payments. They have nothing to do with `homeCountry`.
   */
  region: setting(process.env.EXPO_PUBLIC_REGION, 'Malaysia'),
  paymentCountryCode: setting(process.env.EXPO_PUBLIC_PAYMENT_COUNTRY_CODE, 'IN'),
  /**
   * Countries whose phone numbers are accepted, unless the fetched configuration lists others. `homeCountry` is
   * preselected.
   */
  phoneCountries: setting(process.env.EXPO_PUBLIC_PHONE_COUNTRIES, 'TZ,KE,UG,MW').split(','),
  homeCountry: setting(process.env.EXPO_PUBLIC_HOME_COUNTRY, 'TZ'),
  homeDialCode: setting(process.env.EXPO_PUBLIC_HOME_DIAL_CODE, '+255'),
  /** The language of the app until the viewer chooses one. Televisions start in English instead. */
  firstLanguage: setting(process.env.EXPO_PUBLIC_FIRST_LANGUAGE, 'swa'),
};
