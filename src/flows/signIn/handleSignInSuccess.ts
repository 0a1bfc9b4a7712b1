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
import type { SessionRecord, Subscriber } from '#/store/records';
import { followIntention } from '../followIntention';
import { firstProfiles } from '../start/firstAnswers';

/** Social sign-ins have an event of their own. */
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
      // Not known yet; what a former viewer had must not go along.
      SmartCardNumber: '',
      Subscribed: '',
    },
    false,
  );
  setGAUserId(customerId);
  if (isSocial(provider)) return;
  const loginType = subscriber.primaryLoginType?.toUpperCase();
  logGAEvent(gaEvents.LOGIN_SUCCESS, {
    email,
    login_type: loginType === 'PHONENUMBER' ? 'PHONE' : loginType,
  });
}

/**
 * Where every way of signing in ends: the viewer is signed in and says who is watching; a television is
 * everybody's. Nothing stays open behind that, so going back can't lead to a form for guests.
 */
export function handleSignInSuccess(record: SessionRecord) {
  // An answer without a token is no session, whatever else it says.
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
