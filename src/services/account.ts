import { apiConstants } from './endpoints';
import { accepted, getRequestAuthenticated, postRequestAuthenticated } from './requests';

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

/** One change at a time; `profileName` goes with a new e-mail address. */
export const updateAccountDetails = (
  body:
    | { name: string }
    | { dateOfBirth: string }
    | { phoneNumber: string }
    | { email: string; profileName?: string },
) => accepted(postRequestAuthenticated(apiConstants.GET_CONTACT_INFORMATION, { ...body }));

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
