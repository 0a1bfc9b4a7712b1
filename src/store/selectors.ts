import { accessTo, type PaidTitle } from '#/utils/access';
import { distinctBy } from '#/utils/distinct';
import type { RootState } from './index';
import type { MenuItem } from './types';

export const selectSession = (state: RootState) => state.auth.signInResponse.data;
export const selectAccessToken = (state: RootState) =>
  selectSession(state)?.tokenDetails?.accessToken;
export const selectIsSignedIn = (state: RootState) => !!selectAccessToken(state);
export const selectSubscriber = (state: RootState) => selectSession(state)?.subscriber;
export const selectCurrentProfile = (state: RootState) => state.auth.currentProfileDetails;
export const selectProfileList = (state: RootState) => state.auth.profileList;
export const selectProfileId = (state: RootState) =>
  selectCurrentProfile(state)?.profileId ??
  selectSubscriber(state)?.defaultProfileId ??
  selectProfileList(state)[0]?.id;

export const selectConfig = (state: RootState) => state.auth.configInfo[0];
export const selectQrCodeImages = (state: RootState) => selectConfig(state)?.config?.qrCodeLogin;
export const selectCwConfigData = (state: RootState) => selectConfig(state)?.continueWatching;
export const selectInactivePlayback = (state: RootState) => selectConfig(state)?.inactivePrompt;

export const selectMenu = (state: RootState) => state.auth.menuDataList;
/**
 * Returns the menu entries that have a page of their own, in the order of the backend. If the menu contains an entry
 * twice, leaves one out: the navigator of phones throws for two tabs with the same id.
 */
export const tabsOf = (menu: MenuItem[]) =>
  distinctBy(
    menu.filter(({ placementType }) => placementType?.includes('TAB')),
    ({ id }) => id,
  ).sort((a, b) => (a.position ?? 0) - (b.position ?? 0));
export const selectDictionary = (state: RootState) => state.miscellaneous.dictionary;
export const selectSelectedLanguage = (state: RootState) => state.miscellaneous.selectedLanguage;
export const selectSubscriptions = (state: RootState) =>
  state.home.userSubscriptionDetails?.subscriptions;

/** Whether the viewer can play something or has to buy it first. */
export const selectAccess = (title: PaidTitle) => (state: RootState) =>
  accessTo(title, selectSubscriptions(state), selectCurrentProfile(state)?.profileId);

/** Like `selectAccess`, but returns undefined as long as it isn't known whether a signed-in viewer has already paid. */
export const selectShownAccess = (title: PaidTitle) => (state: RootState) => {
  const access = selectAccess(title)(state);
  const isCertain = access === 'play' || !selectIsSignedIn(state) || !!selectSubscriptions(state);
  return isCertain ? access : undefined;
};
