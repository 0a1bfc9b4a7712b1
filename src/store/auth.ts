/*
 * Holds the account, the profiles, the configuration and the "continue watching" list in the Redux
 * store, with the actions that change them. Simple setters are paired with their fields through
 * `addFieldActions`, while progress updates and signing out have their own cases. Replacing the
 * profile list also refreshes the current profile, in a matcher that runs after the matching case.
 * Redux Toolkit requires matchers to be added after all cases.
 */
import { createAction, createReducer } from '@reduxjs/toolkit';
import { addFieldActions } from './fieldActions';
import type {
  ContinueWatchingEntry,
  ContinueWatchingProgress,
  CurrentProfile,
  FeatureFlags,
  LanguageRecord,
  MenuItem,
  PlatformConfig,
  ProfileRecord,
  SessionRecord,
} from './types';

export interface AuthState {
  /** `data` is missing for a guest. */
  signInResponse: { data?: SessionRecord };
  /** Empty until a profile is chosen, null after signing out. */
  currentProfileDetails: CurrentProfile | null;
  profileList: ProfileRecord[];
  /** The fetched configuration is the only entry: see `selectConfig`. */
  configInfo: PlatformConfig[];
  platformId: string | null;
  featureFlags: FeatureFlags;
  menuDataList: MenuItem[];
  languagesList: LanguageRecord[];
  /**
   * The pages loaded so far: `fetchContinueWatchingRailData` appends later pages and starts again
   * at offset 0. `findPosition` also looks here to decide how long a player waits.
   */
  continueWatchingData: ContinueWatchingEntry[];
  /** The token from `searchAccount`, which has to be sent together with the password. */
  ttlToken: string | null;
  isDeepLinkTriggered: boolean | null;
}

const initialState: AuthState = {
  signInResponse: {},
  currentProfileDetails: {},
  profileList: [],
  configInfo: [],
  platformId: null,
  featureFlags: {},
  menuDataList: [],
  languagesList: [],
  continueWatchingData: [],
  ttlToken: null,
  isDeepLinkTriggered: null,
};

export const setSignInData = createAction<AuthState['signInResponse']>('SET_SIGN_IN_DATA');
export const logout = createAction('LOGOUT');
export const setCurrentProfile = createAction<CurrentProfile | null>('CURRENT_PROFILE');
export const setProfileList = createAction<ProfileRecord[]>('PROFILE_LIST');
export const setConfigInfo = createAction<PlatformConfig[]>('SET_CONFIG_INFO');
export const setPlatformId = createAction<string | null>('PLATFORM_ID');
export const setFeatureFlags = createAction<FeatureFlags>('SET_FEATURE_FLAGS');
export const setMenuDataList = createAction<MenuItem[]>('GET_MENU_DATA_LIST');
export const setLanguagesList = createAction<LanguageRecord[]>('GET_LANGUAGES_LIST');
export const setContinueWatchingData = createAction<ContinueWatchingEntry[]>(
  'SET_CONTINUE_WATCHING_DATA',
);
export const updateContinueWatching = createAction<ContinueWatchingProgress>(
  'UPDATE_CONTINUE_WATCHING_DATA',
);
export const setTTLToken = createAction<string | null>('TTL_TOKEN');
export const setDeepLinkTriggered = createAction<boolean | null>('IS_DEEP_LINK_TRIGGERED');

export const auth = createReducer(initialState, (builder) => {
  addFieldActions(builder, {
    signInResponse: setSignInData,
    currentProfileDetails: setCurrentProfile,
    profileList: setProfileList,
    configInfo: setConfigInfo,
    platformId: setPlatformId,
    featureFlags: setFeatureFlags,
    menuDataList: setMenuDataList,
    languagesList: setLanguagesList,
    continueWatchingData: setContinueWatchingData,
    ttlToken: setTTLToken,
    isDeepLinkTriggered: setDeepLinkTriggered,
  });
  builder.addCase(updateContinueWatching, (state, { payload }) => {
    // The first finite number wins, so 0 is a valid position, while a missing value or NaN is
    // passed over.
    const seconds = [payload.secondsOfContentWatched, payload.watchDuration].find(Number.isFinite);
    const entry = state.continueWatchingData.find((one) => one.contentId === payload.contentId);
    const duration = Number(entry?.contentEditorial?.duration);
    // A missing duration becomes NaN, which `duration <= 0` would let through, hence the negated
    // comparison. Titles that aren't in the list are not added. With 30 of 120 seconds watched,
    // the progress becomes 25.
    if (!entry || seconds === undefined || !(duration > 0)) return;
    entry.secondsOfContentWatched = seconds;
    entry.progress = (seconds / duration) * 100;
  });
  builder.addCase(logout, (state) => {
    // Only what belongs to the account is reset. Other fields, such as `configInfo` and
    // `platformId`, keep their values.
    const { signInResponse, profileList, continueWatchingData } = initialState;
    Object.assign(state, {
      signInResponse,
      profileList,
      continueWatchingData,
      currentProfileDetails: null,
    });
  });
  // The new list may contain changes that were made to the current profile on another device.
  builder.addMatcher(setProfileList.match, (state, { payload }) => {
    const newest = payload.find(({ id }) => id === state.currentProfileDetails?.profileId);
    // Without a match, for example before a profile is chosen, the current details stay as they
    // are.
    if (!newest) return;
    // The list calls the id `id`, the current profile calls it `profileId`. `pinEnabled` is left
    // out of the copy.
    const { id: profileId, pinEnabled: _, ...profile } = newest;
    // Replaces the whole object, so fields that the list entry lacks are lost.
    state.currentProfileDetails = { profileId, ...profile };
  });
});
