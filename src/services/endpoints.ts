/** Percent-encodes the inserted values, so that an id with a slash can't change the path. */
const path = (texts: TemplateStringsArray, ...values: (string | number | undefined)[]) =>
  String.raw({ raw: texts }, ...values.map((value) => encodeURIComponent(value ?? '')));

/**
 * `undefined` is accepted, because `path` inserts an empty text for it. The address then has an
 * empty segment, as in `login/v1/profile//list`, instead of the word "undefined".
 */
type Id = string | undefined;

/*
 * All paths are relative to `envConfig.baseUrl`. Query parameters aren't part of the path: requests pass them as
 * `params`.
 */

/**
 * Services that answer for the current profile. Requests to them contain its id, and an answer is dropped if the viewer
 * has switched to another profile in the meantime.
 */
const forProfile = {
  LIST_BY_PLATFORM: 'homescreen-service/pub/v2/menu/list/platformId',
  LANGUAGE_LIST: 'content-detail-service/pub/language',
  GET_AVATAR_LIST: 'content-detail-service/v1/avatar',

  GET_USER_SUBSCRIPTION_DETAILS: (subscriberId: Id) =>
    path`subscription-service/v1/${subscriberId}/currentSubscription`,
  OTP_SMART_CARD: (subscriberId: Id) =>
    path`subscription-service/v1/${subscriberId}/smartCard/create/otp`,
  OTP_VALIDATE_SMART_CARD: (subscriberId: Id) =>
    path`subscription-service/v1/${subscriberId}/validate/smartCard/otp`,
  UPDATE_PROFILE_SUBSCRIPTION: (subscriberId: Id) =>
    path`subscription-service/v1/smartcard/${subscriberId}/update`,
  DELETE_SMART_CARD_PROFILE: (subscriberId: Id) =>
    path`subscription-service/v1/${subscriberId}/delete/smartCard`,
  INITIATE_PAYMENT: 'subscription-service/v1/payment/initiate',

  HOME_BY_LINK_ID_RAIL: (linkId: Id) => path`homescreen-service/pub/v1/rail-hierarchy/${linkId}`,
  // The slash after `rail` keeps the pattern of this entry from matching `rail-hierarchy`, which
  // therefore needs its own entry in `forProfile`.
  HOME_CONTENT_BY_RAIL_ID: (railId: Id) => path`homescreen-service/pub/v1/rail/${railId}`,
  CONTENT_DETAIL_SERVICE_V2: (contentType: Id, contentId: Id) =>
    path`content-detail-service/pub/v2/${contentType}/${contentId}`,
  // The state is appended outside the template, because `path` would encode its slash as `%2F`.
  // `('e1', 'NEXT')` ends in `episode/e1/NEXT`, and `('e1')` in `episode/e1`. The pattern is built
  // without a state and matches both.
  CONTENT_EPISODE_SERVICE: (contentId: Id, state?: 'NEXT') =>
    path`content-detail-service/pub/v1/episode/${contentId}` + (state ? `/${state}` : ''),

  CHANNEL_DAY: (contentId: Id, time: number) =>
    path`content-detail-service/pub/v1/channel-day/${contentId}/${time}`,
  CHANNEL_EPG_DETAILS: (eventId: Id) => path`content-detail-service/pub/v1/epg/${eventId}`,
  CONTENT_CHANNEL_SERVICE: (contentId: Id) =>
    path`content-detail-service/pub/v1/channel/${contentId}/dates`,
  // `patternOf` passes a star here in spite of the type `number`, which works because `path` turns
  // values into text. The resulting `mybox/[^/]*` also covers `mybox/genres`.
  GET_MY_BOX: (time: number) => path`content-detail-service/pub/v1/mybox/${time}`,
  GET_EPG_GENRE: 'content-detail-service/pub/v1/mybox/genres',
  FETCH_RADIO_API: (time: number) => path`content-detail-service/pub/v1/radio/mybox/${time}`,

  GET_FAVOURITES: 'subscriber-event-service/v3/favourites',
  SET_FAVOURITES: 'subscriber-event-service/v3/favourites',
  CHECK_IF_FAVOURITE: 'subscriber-event-service/v3/favourites/fetch',
  REMOVE_FAVOURITE: (contentId: Id) => path`subscriber-event-service/v3/favourites/${contentId}`,
  SET_LIKE_DISLIKE: 'subscriber-event-service/v1/content/user/like',
  GET_LIKE_DISLIKE_BY_CONTENT_ID: (contentId: Id) =>
    path`subscriber-event-service/v1/content/user/like/${contentId}/fetch`,
  GET_CONTINUE_WATCHING_RAIL: 'subscriber-event-service/v3/continue-watch/continue',
  GET_WATCH_HISTORY_BY_CONTENT_ID: 'subscriber-event-service/v3/continue-watch/content/recent',
  GET_RECENTLY_WATCHED_CONTENT: (seriesId: Id) =>
    path`subscriber-event-service/v3/continue-watch/content/recent/${seriesId}`,
  REMOVE_CONTINUE_WATCHING: 'subscriber-event-service/v3/continue-watch/',
  UPDATE_CONTINUE_WATCHING_DATA: 'subscriber-activity-producer/v3/subscriber-continue-watch',
};

/** All other services. Those that need a profile's id get it in the path or in the body. */
const others = {
  CONFIG_ID: 'config-service/pub/v1/platform-configs',
  GET_FEATURE_FLAGS: 'config-service/pub/v1/platform-configs/feature',
  fetchDictionary: (platformId: Id) => path`config-service/pub/v1/dictionaries/${platformId}`,
  TENANT: 'multitenancy/v1/tenant/findByUrl',
  SUBTITLE_LANGUAGE_LIST: 'gateway/content/language/getSubtitleLanguage',
  // What belongs in `forProfile` is decided by path, not by service: the rails of
  // `homescreen-service` are listed there, but its footers and custom pages aren't, so
  // `profilePaths` doesn't match them.
  FETCH_FOOTER: (platformId: Id) => path`homescreen-service/pub/v1/footers/${platformId}`,
  GET_CUSTOM_PAGE: 'homescreen-service/pub/v1/custom-pages',
  GET_HTML: (pageId: Id) => path`homescreen-service/pub/v1/custom-pages/${pageId}`,

  SEARCH_ACCOUNT: 'login/auth/v1/pub/search-account',
  SIGN_WITH_OTP_UPDATED: 'login/auth/v1/pub/create-otp',
  VALIDATE_OTP_UPDATED: 'login/auth/v1/pub/confirm-otp',
  SIGN_WITH_PASSWORD_UPDATED: 'login/auth/v1/pub/login',
  SAVE_SIGN_UP_DATA_UPDATED: 'login/auth/v1/pub/create-user',
  SOCIAL_LOGIN: 'login/pub/v1/social/login',
  FORGOT_PASSWORD: 'login/auth/v1/pub/forgot-password',
  RESET_PASSWORD: 'login/auth/v1/pub/reset-password',
  REFRESH_TOKEN: 'login/auth/v1/pub/refresh-token',
  LOGOUT_USER: 'login/auth/v1/logout',

  GET_CONTACT_INFORMATION: 'login/v1/contact',
  LINK_SOCIAL_ACCOUNT: 'login/v1/contact/social/link',
  UNLINK_SOCIAL_ACCOUNT: 'login/v1/contact/social/unlink',
  CHANGE_PASSWORD: 'login/auth/v1/change-password',

  PROFILE_LIST: (subscriberId: Id) => path`login/v1/profile/${subscriberId}/list`,
  ADD_PROFILE: (subscriberId: Id) => path`login/v1/profile/${subscriberId}/add`,
  // Both ids are strings, so the compiler doesn't notice if they are swapped. The subscriber comes
  // first: `('s1', 'p2')` gives `login/v1/profile/s1/edit/p2`. The same order holds for the
  // deletion and the PIN paths below.
  UPDATE_ACCOUNT_SETTINGS: (subscriberId: Id, profileId: Id) =>
    path`login/v1/profile/${subscriberId}/edit/${profileId}`,
  REMOVE_PROFILE: (subscriberId: Id, profileId: Id) =>
    path`login/v1/profile/${subscriberId}/delete/${profileId}`,
  SET_USER_PIN: (subscriberId: Id, profileId: Id) =>
    path`login/v1/profile/${subscriberId}/pin/${profileId}`,
  CHANGE_USER_PIN: (subscriberId: Id, profileId: Id) =>
    path`login/v1/profile/${subscriberId}/pin/${profileId}/change`,
  VALIDATE_USER_PIN: (subscriberId: Id, profileId: Id) =>
    path`login/v1/profile/${subscriberId}/pin/${profileId}/validate`,

  LIST_SUBSCRIBER_DEVICES: (customerId: Id) =>
    path`device-management/v1/app/subscriber/${customerId}/device`,
  // `deleteDevice` uses this path for a signed-in subscriber. For a sign-in held at the device
  // limit, `REMOVE_DEVICE_PRE_LOGIN` is used instead: its path has no ids, and the device goes in
  // the body.
  DELETE_DEVICE: (customerId: Id, deviceId: Id) =>
    path`device-management/v1/app/subscriber/${customerId}/device/${deviceId}`,
  REMOVE_DEVICE_PRE_LOGIN: 'login/auth/v1/remove-device',
  REMOVE_ALL_DEVICE_PRE_LOGIN: 'login/auth/v1/remove-all',
  LIVE_CHANNELS: (categoryId: Id) => path`gateway/api-provider/v1/category/${categoryId}`,
  SMART_TV_CODE: 'login/v1/smart-tv/pub/code',
  SMART_TV_STATUS: 'login/v1/smart-tv/pub/status',
  VALIDATE_SMART_TV_CODE: 'login/v1/smart-tv/validate',

  GET_SUBSCRIPTION_DETAILS: 'subscription-service/v1/packs/pub',
  GET_PAYMENT_PROVIDERS_LIST: 'subscription-service/v1/payment/provider/list',
  PAYMENT_STATUS: 'subscription-service/v1/payment/status',
  // Resembles paths in `forProfile` without matching them: their patterns would take `payment` for
  // the subscriber's id, but then require an ending such as `/currentSubscription`.
  GET_TRANSACTION_HISTORY: (subscriberId: Id) =>
    path`subscription-service/v1/payment/${subscriberId}/history`,

  VIEW_ALL: 'homescreen-service/pub/v1/see-all',
  CONTENT_RECOMMENDATION_DATA: 'qt-recommendation-integration/api/v2/recommendation/useCase',

  GET_DRM_AUTH_TOKEN: 'drm-service/v1/auth-token',
  INITIALIZE_PLAYBACK_SESSION: 'playback-session/v1/initialize',
  KEEPALIVE_PLAYBACK_SESSION: 'playback-session/v1/keep-alive',
  INVALIDATE_PLAYBACK_SESSION: 'playback-session/v1/invalidate',

  SEARCH_FILTER: 'custom-search/search/filters',
  AUTO_COMPLETE: 'custom-search/autocomplete/search',
  SEARCH_BY_FILTER: 'custom-search/search/global-content-search',
  SEARCH_BY_GENRE: 'gateway/api-provider/v1/search',

  CREATE_TICKET: 'login/v1/contact/support/create/ticket',
  RAISE_TROUBLESHOOT_ISSUE_LIST: 'subscriber-activity-service/v1/tickets/issue-types',
  RAISE_TROUBLESHOOT_TICKET: 'subscriber-activity-service/v1/tickets',
};

/**
 * Callers get one flat object in which the groups can't be told apart, so `profilePaths` is built
 * from `forProfile` alone. Keys must differ between the groups, since an entry of `others` would
 * replace one of the same name.
 */
export const apiConstants = { ...forProfile, ...others };

const patternOf = (entry: unknown) =>
  `${typeof entry === 'function' ? entry('*') : entry}`.replaceAll('*', '[^/]*');

/** Matches the beginning of each path in `forProfile`. */
export const profilePaths = new RegExp(`^(${Object.values(forProfile).map(patternOf).join('|')})`);
