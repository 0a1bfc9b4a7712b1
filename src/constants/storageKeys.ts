/**
 * Keys of the values that `LocalStorageService` stores. If a new version of the app stores a value in another form, give
 * it a new key: the new version would read what the old one has stored, and after a withdrawn release the old version
 * what the new one has stored. `formerKeys` in `services/session.ts` removes the values of former keys.
 */
export const AsyncStorageKey = {
  TOKEN_DETAILS: 'TOKEN_DETAILS',
  SUBSCRIBER_INFO: 'SUBSCRIBER_INFO',
  CURRENT_PROFILE_INFO: 'CURRENT_PROFILE_INFO',
  CURRENT_COUNTRY_CODE: 'CURRENT_COUNTRY_CODE',
  SELECTED_LANGUAGE: 'SELECTED_LANGUAGE',
  SELECTED_SUBTITLE_LANGUAGE: 'SELECTED_SUBTITLE_LANGUAGE',
  SELECTED_VIDEO_QUALITY: 'SELECTED_VIDEO_QUALITY',
  LAST_SELECTED_VIDEO_QUALITY: 'LAST_SELECTED_VIDEO_QUALITY',
  RECENT_SEARCHES: 'RECENT_SEARCHES',
  /** Recent searches by profile id. Those of the default profile are stored in `RECENT_SEARCHES`. */
  PROFILE_SEARCHES: 'PROFILE_SEARCHES',
  PIP_MODE: 'PIP_MODE',
  FCM_TOKEN: 'FCM_TOKEN',
  LOCAL_NOTIFICATIONS: 'LOCAL_NOTIFICATIONS',
  MACADDRESS: 'MACADDRESS',
  DEVICE_ID: 'DEVICE_ID',
  /** Payments whose outcome isn't known yet, by account and profile. */
  PAYMENTS: 'PAYMENTS',
  /**
   * The URL of the bank's page for the last payment by card. Anybody who has the URL can pay there, so it is deleted
   * when the session ends, unlike `PAYMENTS`.
   */
  BANK_PAGE: 'BANK_PAGE',
  IS_FIRST_LOAD: 'FIRST_LOAD',
  LOCAL_SPLASH_DATA: 'LOCAL_SPLASH_DATA',
  SUBSCRIPTION_PROMPT: 'SUBSCRIPTION_PROMPT',
  PASSWORD_FAILED_ATTEMPTS: 'PASSWORD_FAILED_ATTEMPTS',
  SHOW_QT_DATA: 'SHOW_QT_DATA',
  UNSENT_POSITIONS: 'UNSENT_POSITIONS',
} as const;
