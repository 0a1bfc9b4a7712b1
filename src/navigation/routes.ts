/**
 * Gives each page the string under which the navigators know it, and ties that string to the types
 * in `params.ts`. The values count there, not the keys: `SPORT_SCREEN` gets its parameters from
 * the entry `sports` of `KnownParams`, so a changed value needs the same change there. `as const`
 * keeps the values as literal types; without it `RouteName` would be plain `string`.
 */
export const routeNames = {
  SPLASH: 'Splash',
  GETTING_STARTED: 'GettingStarted',
  MAIN_NATIVE_STACK: 'MainNativeStack',
  HOME_SCREEN: 'HomeScreen',

  MIVOLOGIN: 'MIVOLOGIN',
  SIGN_IN_COMPONENT: 'SignInComponent',
  SIGN_IN_FROM_DETAIL: 'SignInFromDetail',

  MYPROFILES: 'MyProfiles',
  PIN_VALIDATION: 'PinValidation',
  SET_PIN: 'SetPin',
  ADD_EDIT_PROFILE: 'AddEditProfile',

  ACCOUNT_DETAIL: 'AccountDetail',
  UPDATE_ACCOUNT: 'UpdateAccount',
  MANAGE_DEVICES: 'ManageDevices',
  PAIR_WITH_TV: 'PairWithTv',
  /** The page "App Settings". */
  LanguageSettings: 'LanguageSettings',
  APP_LANGUAGE: 'AppLanguage',
  AUDIO_LANGUAGE: 'AudioLanguage',
  SUBTITLE_LANGUAGE: 'SubtitleLanguage',
  VIDEO_QUALITY: 'VideoQuality',
  GENERS: 'Genres',
  /** Where viewers choose the languages in which they like to watch. */
  LANGUAGE_SETTING: 'LanguageSetting',
  CONTACT_US: 'ContactUs',
  CMSHome: 'CMSHome',
  BROWSER: 'Browser',
  SIDE_DOOR: 'SideDoor',

  DETAILS_PAGE: 'DetailsPage',
  LIVE_DETAILS: 'LiveDetails',
  SERIES_EPISODES: 'SeriesEpisodes',
  SEARCH_PAGE: 'SearchPage',
  SPORT_SCREEN: 'sports',
  MORE_ITEMS_SECTION: 'moreItemsSection',
  FAVOURITES: 'Favourites',
  FULLSCREEN_NEW_PLAYER: 'FullScreenNewPlayer',
  IOS_FULLSCREEN_NEW_PLAYER: 'IOSFullScreenNewPlayer',
  PROGRAM_GUIDE_FROM_LIVE: 'ProgramGuideFromLive',

  NEW_SUBSCRIPTION: 'NewSubscription',
  SELECTED_PLAN: 'SelectedPlan',
  PAYMENT_STATUS: 'PaymentStatus',
  MANAGE_SUBSCRIPTION: 'ManageSubscription',
  MANAGE_PROFILE: 'ManageProfile',
  TRANSACTION_HISTORY: 'TransactionHistory',
} as const;

/**
 * A union of the values: 'Genres' belongs to it, 'GENERS' doesn't. A value without an entry in
 * `KnownParams`, such as 'Favourites', takes no parameters.
 */
export type RouteName = (typeof routeNames)[keyof typeof routeNames];
