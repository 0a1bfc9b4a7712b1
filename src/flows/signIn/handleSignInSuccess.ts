import {
  cleverTapEvents,
  createUserProfile,
  gaEvents,
  logGAEvent,
  recordEvent,
  setGAUserId,
} from '#/analytics';
import { SSO } from '#/constants/account';
import { ResetStack } from '#/navigation/navigationRef';
import { routeNames } from '#/navigation/routes';
import platformFlags from '#/platform/flags';
import { ServiceFailure } from '#/services/failures';
import { keepSession } from '#/services/session';
import type { SessionRecord, Subscriber } from '#/store/types';
import { followIntention } from '../followIntention';
import { firstProfiles } from '../start/firstAnswers';

const isSocial = (provider = '') => Object.values<string>(SSO).includes(provider.toUpperCase());

function reportSignIn({ subscriber = {}, status, serverResponse }: SessionRecord) {
  const { customerId, name, email, phoneNumber, gender, dateOfBirth }: Subscriber = subscriber;
  const provider = subscriber.socialLoginTypes?.[0]?.socialLoginType;
  createUserProfile({ phone: phoneNumber, email, gender, name, dob: dateOfBirth, id: customerId });
  recordEvent(
    cleverTapEvents.SIGN_IN,
    {
      'Subscriber ID': customerId,
      SubscriberName: name,
      email,
      Gender: gender,
      MobileNumber: phoneNumber,
      Status: status ? 'Success' : 'Failure',
      Server_responses: serverResponse,
      SocialLoginType: provider,
      // The card and the packs aren't known yet. Empty texts replace the values of the former viewer.
      SmartCardNumber: '',
      Subscribed: '',
    },
    false,
  );
  setGAUserId(customerId);
  // `SocialLogin` reports social sign-ins itself, as `LOGIN_SOCIAL_SUCCESS`.
  if (isSocial(provider)) return;
  const loginType = subscriber.primaryLoginType?.toUpperCase();
  logGAEvent(gaEvents.LOGIN_SUCCESS, {
    email,
    login_type: loginType === 'PHONENUMBER' ? 'PHONE' : loginType,
  });
}

/**
 * Completes every way of signing in. The viewer then chooses a profile, except on televisions, which have no profiles.
 * All other pages are closed, so that "back" doesn't lead to the sign-in form.
 */
export function handleSignInSuccess(record: SessionRecord) {
  // Without a token there is no session, even if the service reports success.
  if (!record.tokenDetails?.accessToken) throw new ServiceFailure();
  keepSession(record);
  reportSignIn(record);
  if (platformFlags.isTV) {
    followIntention();
  } else {
    firstProfiles.ask();
    ResetStack(routeNames.MYPROFILES);
  }
}
