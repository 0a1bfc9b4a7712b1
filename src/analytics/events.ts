/** Events of app analytics. */
export const gaEvents = {
  // Signing in, up and out
  REGISTER_LOGIN_INITIATE: 'register_login_initiate',
  REGISTER_LOGIN_EMAIL: 'register_login_email',
  REGISTER_LOGIN_MN: 'register_login_mn',
  REGISTER_OTP_ENTER: 'register_otp_enter',
  REGISTER_OTP_RESEND: 'register_otp_resend',
  REGISTER_OTP_FAILURE: 'register_otp_failure',
  REGISTER_CONFIRM: 'register_confirm',
  REGISTER_FAILURE: 'register_failure',
  REGISTER_CANCEL: 'register_cancel',
  LOGIN_PASSWORD: 'login_password',
  LOGIN_SUCCESS: 'login_success',
  LOGIN_FAILURE: 'login_failure',
  LOGIN_SOCIAL: 'login_social',
  LOGIN_SOCIAL_SUCCESS: 'login_social_success',
  FORGOT_PASSWORD_INITIATE: 'forgot_password_initiate',
  FORGOT_PASSWORD_OTP_ENTER: 'forgot_password_otp_enter',
  FORGOT_PASSWORD_OTP_RESEND: 'forgot_password_otp_resend',
  FORGOT_PASSWORD_CONFIRM: 'forgot_password_confirm',
  FORGOT_PASSWORD_FAILURE: 'forgot_password_failure',
  LOGOUT_SUCCESS: 'logout_success',
  LOGOUT_FAILURE: 'logout_failure',

  // Profiles
  WHO_IS_WATCHING_SELECTED: 'who_is_watching_selected',
  SWITCH_PROFILE: 'switch_profile',
  MANAGE_PROFILE_INTIATE: 'manage_profile_initiate',
  MANAGE_PROFILE_COMPLETE: 'manage_profile_complete',
  ADD_PROFILE_INITIATE: 'add_profile_initiate',
  ADD_PROFILE_OTP_ENTER: 'add_profile_otp_enter',
  ADD_PROFILE_OTP_RESEND: 'add_profile_otp_resend',
  ADD_PROFILE_OTP_FAILURE: 'add_profile_otp_failure',
  ADD_PROFILE_COMPLETE: 'add_profile_complete',
  DELETE_PROFILE_INITIATE: 'delete_profile_initiate',
  DELETE_PROFILE_OTP_ENTER: 'delete_profile_otp_enter',
  DELETE_PROFILE_OTP_RESEND: 'delete_profile_otp_resend',
  DELETE_PROFILE_OTP_FAILURE: 'delete_profile_otp_failure',
  DELETE_PROFILE_COMPLETE: 'delete_profile_complete',

  // Account
  ACCOUNT_DETAILS_CLICK: 'account_details_click',
  ACCOUNT_NAME_UPDATE: 'account_name_update',
  ACCOUNT_NAME_SUCCESS: 'account_name_success',
  ACCOUNT_NAME_FAILURE: 'account_name_failure',
  ACCOUNT_DOB_UPDATE: 'account_dob_update',
  ACCOUNT_DOB_SUCCESS: 'account_dob_success',
  ACCOUNT_DOB_FAILURE: 'account_dob_failure',
  ACCOUNT_EMAIL_ADD: 'account_email_add',
  ACCOUNT_EMAIL_SUCCESS: 'account_email_success',
  ACCOUNT_EMAIL_FAILURE: 'account_email_failure',
  ACCOUNT_MOBILENUMBER_UPDATE: 'account_mobilenumber_update',
  ACCOUNT_MOBILENUMBER_ENTER: 'account_mobilenumber_enter',
  ACCOUNT_MOBILENUMBER_OTP_ENTER: 'account_mobilenumber_otp_enter',
  ACCOUNT_MOBILENUMBER_OTP_RESEND: 'account_mobilenumber_otp_resend',
  ACCOUNT_MOBILENUMBER_FAILURE: 'account_mobilenumber_failure',
  ACCOUNT_PASSWORD_UPDATE: 'account_password_update',
  ACCOUNT_PASSWORD_SUCCESS: 'account_password_success',
  ACCOUNT_PASSWORD_FAILURE: 'account_password_failure',
  LINK_SOCIAL_GOOGLE: 'link_social_google',
  LINK_SOCIAL_META: 'link_social_meta',
  LINK_SOCIAL_AAPL: 'link_social_aapl',
  LINK_GOOG_SSO_SUCCESS: 'link_goog_sso_success',
  LINK_META_SSO_SUCCESS: 'link_meta_sso_success',
  LINK_AAPL_SSO_SUCCESS: 'link_aapl_sso_success',
  LINK_FAILURE: 'link_failure',
  DELETE_ACCOUNT_INITIATE: 'delete_account_initiate',
  DELETE_ACCOUNT_OTP_ENTER: 'delete_account_otp_enter',
  DELETE_ACCOUNT_OTP_RESEND: 'delete_account_otp_resend',
  DELETE_ACCOUNT_SUCCESS: 'delete_account_success',
  DELETE_ACCOUNT_FAILURE: 'delete_account_failure',

  // Settings
  SETTINGS_CLICK: 'settings_click',
  SETTINGS_UPDATE_FAILURE: 'settings_update_failure',
  LANGUAGE_APP_UPDATE: 'language_app_update',
  LANGUAGE_AUDIO_UPDATE: 'language_audio_update',
  LANGUAGE_SUBTITLE_UPDATE: 'language_subtitle_update',
  VIDEO_QUALITY_UPDATE: 'video_quality_update',
  PREFERENCE_GENRE_UPDATE: 'preference_genre_update',
  PREFERENCE_LANGUAGE_UPDATE: 'preference_language_update',

  // Home
  HOME_HERO_CONTENT_CLICK: 'home_hero_content_click',
  HOME_PROMO_CLICK: 'home_promo_click',
  HOME_RAIL_CONTENT_CLICK: 'home_rail_content_click',

  // Search
  SEARCH_INITIATE: 'search_initiate',
  SEARCH_TEXT: 'search_text',
  SEARCH_VOICE: 'search_voice',
  SEARCH_RESULT: 'search_result',
  NO_SEARCH_RESULT: 'no_search_result',
  SEARCH_RESULT_CLICK: 'search_result_click',
  SEARCH_FAILURE: 'search_failure',

  // Playback
  TITLE_PLAY: 'title_play',
  TITLE_RESUME: 'title_resume',
  PLAYBACK_START_TIME: 'playback_start_time',
  WATCH_DURATION: 'watch_duration',
  BACK_BUTTON_CLICK: 'back_button_click',
  PLAYBACK_ERROR: 'playback_error',
  PLAYER_PLAY_ACTION: 'player_play_action',
  PLAYER_SPEED_CHANGE: 'player_speed_change',
  PLAYER_VIDEO_QUALITY: 'player_video_quality',
  PLAYER_SUBTITLE_CHANGE: 'player_subtitle_change',
  PLAYER_AUDIO_CHANGE: 'player_audio_change',

  // Subscriptions and payments
  SUBSCRIPTION_PAGE_VIEWED: 'subscription_page_viewed',
  SUBSCRIPTION_PACK_DETAIL: 'subscription_pack_detail',
  SMART_CARD_DETAILS: 'smart_card_details',
  SMARTCARD_ADDITION_OTP: 'smartcard_addition_otp',
  PAYMENT_METHOD: 'payment_method',
  PAYMENT_ABORTED: 'payment_aborted',
  PAYMENT_STATUS: 'payment_status',
  PROFILE_SUBSCRIPTION_MAPPING: 'profile_subscription_mapping',
} as const;

/** Events of engagement analytics. */
export const cleverTapEvents = {
  SIGN_IN: 'Login',
  SIGNED_UP: 'Registration',
  SIGN_OUT: 'Signed Out',
  GENERATE_OTP: 'GenerateOtp',
  APP_EXITS: 'App Exits',
  HERO_BANNER: 'HERO BANNER',
  PROMOTIONAL_BANNER: 'PROMOTIONAL BANNER',
  HOME_RAIL_CLICKED: 'HOME RAIL CLICKED',
  SEARCHED: 'Searched',
  PLAYING_CONTENT_PAGE: 'PlayingContentPage',
  RELATED_BY: 'Related By',
  FAVORITES: 'Favorites',
  MIVO_TV_SUBSCRIBER: 'MivoTvSubscriber',
  VIDEO_WATCHED: 'Video Watched',
  LIVE_CONTENT_PLAYBACK: 'Live Content Playback',
  WATCH_DURATION: 'Watch Duration',
  VIDEO_STATUS: 'VideoStatus',
  VIDEO_SEEK: 'Video Seek',
  SUBSCRIPTION_SCREEN_VIEWED: 'Subscription Screen_Viewed',
  SUBSCRIPTION_SCREEN_OUT: 'Subscription Screen_Out',
  SUBSCRIPTION_INITIATED: 'SubscriptionInitiated',
  AddSmartCardNumber: 'AddSmartCardNumber',
  PAYMENT_METHOD: 'PaymentInitiated',
} as const;

/** Where and how a viewer signed in, for the event `SIGN_IN`. */
export const SIGNED_IN_ORIGIN = { HOME: 'Home' } as const;
/**
 * The value, not the key, is what a report would contain, so `EMAIL_MOBILE` is sent as "Email".
 * `recordCTSignInEvent` takes the origin first and the type second, and puts them under "Signed In
 * Origin" and "Signed In Type". Both parameters are plain strings, so the compiler accepts them in
 * the wrong order. An argument that is left out defaults to an empty string, which `recordEvent`
 * filters out: a call with only "Home" reports the origin and no type at all.
 */
export const SIGNED_IN_TYPE = { EMAIL_MOBILE: 'Email' } as const;

/**
 * Events by subject, as a third service names them. None is attached yet, so nobody reports them.
 * @public
 */
export const analyticsEvents = {
  REGISTRATION_EVENTS: {
    REG_EMAIL: 'register_login_email',
    REG_PHONE: 'register_login_mn',
    REG_CANCEL: 'register_cancel',
    NEW_USER: 'register_new_user',
    REG_FAIL: 'register_failure',
  },
  LOGIN_EVENTS: {
    LOGIN_USING_OTP: 'login_otp_initiate',
    LOGIN_PASSWORD: 'login_password',
    LOGIN_SUCCESS: 'login_success',
  },
  SSO_EVENTS: {
    LOGIN_SSO_GOOG_SUCC: 'login_goog_sso_success',
    LOGIN_SSO_META_SUCC: 'login_meta_sso_success',
  },
  SEARCH: { INITIATE: 'search_initiate' },
  PLAYER_EVENTS: {
    TITLE_PLAY: 'title_play',
    PLAY_FROM_BEGINNING_PLAYER: 'play_from_beginning_player',
    PLAYER_PLAY_ACTION: 'player_play_action',
    PLAYER_PAUSE_ACTION: 'player_pause_action',
    VIDEO_SEEK: 'video_seek',
    PLAYER_SPEED_CHANGE: 'player_speed_change',
    PLAYER_VIDEO_QUALITY: 'player_video_quality',
    PLAYER_SUBTITLE_CHANGE: 'player_subtitle_change',
    PLAYER_AUDIO_CHANGE: 'player_audio_change',
    WATCH_DURATION: 'watch_duration',
    BACK_BUTTON_CLICK: 'back_button_click',
  },
} as const;

/**
 * Events of older pages.
 * @public
 */
export const ANALYTICS_EVENTS = { SIGNIN: 'SignIn', WATCHDETAILS: 'WatchDetails' } as const;
