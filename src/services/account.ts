import { store } from '#/store';
import { selectCurrentProfile } from '#/store/selectors';
import { apiConstants } from './endpoints';
import { accepted, getRequestAuthenticated, postRequestAuthenticated } from './requests';
import { changeSubscriber } from './session';

export interface ContactInformation {
  name?: string;
  email?: string;
  phoneNumber?: string;
  dateOfBirth?: string;
  /** "phoneNumber" or "email". */
  primaryLoginType?: string;
  isPasswordExists?: boolean;
  isProfilePinExists?: boolean;
  socialLoginTypes?: { socialLoginType?: string }[];
}

export async function getContactInformation(profileId: string | number) {
  const { data } = await accepted(
    getRequestAuthenticated<ContactInformation>(apiConstants.GET_CONTACT_INFORMATION, {
      params: { profileId },
      headers: { profileId: `${profileId}` },
    }),
  );
  return data;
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
