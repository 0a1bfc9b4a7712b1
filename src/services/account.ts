/*
 * Reads and changes the viewer's account: contact details, personal data, password and linked
 * social accounts. Every call is an authenticated request passed through `accepted`. Only a change
 * of the account details also updates the local subscriber, after the service has accepted it.
 */
import { store } from '#/store';
import { selectCurrentProfile, selectProfileId } from '#/store/selectors';
import { apiConstants } from './endpoints';
import { toContactInformation } from './readers/contact';
import { accepted, getRequestAuthenticated, postRequestAuthenticated } from './requests';
import { changeSubscriber } from './session';

export async function getContactInformation() {
  // The id of the default profile, if the viewer hasn't chosen one yet.
  const profileId = selectProfileId(store.getState());
  // The profile id is sent twice, as a query parameter and as a header.
  const { data } = await accepted(
    getRequestAuthenticated(apiConstants.GET_CONTACT_INFORMATION, {
      params: { profileId },
      headers: { profileId },
    }),
  );
  return toContactInformation(data);
}

/**
 * Each variant names a single field. `updateAccountDetails` tells them apart by the key that is
 * present.
 */
export type AccountChange =
  { name: string } | { dateOfBirth: string } | { phoneNumber: string } | { email: string };

/** The service only accepts a new e-mail address together with the profile's name. */
export async function updateAccountDetails(change: AccountChange) {
  // Read from the store because a change of the e-mail address doesn't contain the name. For other
  // changes, spreading `false` adds nothing to the body.
  const profileName = selectCurrentProfile(store.getState())?.profileName;
  const answer = await accepted(
    postRequestAuthenticated(apiConstants.GET_CONTACT_INFORMATION, {
      ...change,
      ...('email' in change && { profileName }),
    }),
  );
  // Reached only if the request succeeded, so a rejected change leaves the local subscriber as it
  // was.
  changeSubscriber(change);
  return answer;
}

export const changePassword = (body: {
  newPassword: string;
  confirmPassword: string;
  oldPassword?: string;
}) => accepted(postRequestAuthenticated(apiConstants.CHANGE_PASSWORD, body));

export const linkSocialAccount = (body: {
  socialLoginAccessToken: string;
  socialLoginType: string;
}) => accepted(postRequestAuthenticated(apiConstants.LINK_SOCIAL_ACCOUNT, body));

export const unLinkSocialAccount = (body: { social_login_type: string }) =>
  accepted(postRequestAuthenticated(apiConstants.UNLINK_SOCIAL_ACCOUNT, body));
