import { store } from '#/store';
import { selectCurrentProfile, selectProfileId } from '#/store/selectors';
import { apiConstants } from './endpoints';
import { toContactInformation } from './records/contact';
import { accepted, getRequestAuthenticated, postRequestAuthenticated } from './requests';
import { changeSubscriber } from './session';

/** Which profile asks has to be said, also where nobody has been chosen yet. */
export async function getContactInformation() {
  const profileId = selectProfileId(store.getState());
  const { data } = await accepted(
    getRequestAuthenticated(apiConstants.GET_CONTACT_INFORMATION, {
      params: { profileId },
      headers: { profileId },
    }),
  );
  return toContactInformation(data);
}

export type AccountChange =
  { name: string } | { dateOfBirth: string } | { phoneNumber: string } | { email: string };

/** One change at a time. The service wants to know who is watching when the e-mail address changes. */
export async function updateAccountDetails(change: AccountChange) {
  const profileName = selectCurrentProfile(store.getState())?.profileName;
  const answer = await accepted(
    postRequestAuthenticated(apiConstants.GET_CONTACT_INFORMATION, {
      ...change,
      ...('email' in change && { profileName }),
    }),
  );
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
