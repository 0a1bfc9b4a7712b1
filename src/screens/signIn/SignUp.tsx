/*
 * Collects name, birth date and password and creates the account. The entries live in
 * `signIn.signUpForm`, outside this component. `createUser` checks the form, lets `makeAccount`
 * obtain a session through `signIn.signInBy`, and then logs and announces the registration.
 * Failures are logged and shown as a toast, with the form left as it was.
 */
import { useRef } from 'react';
import type { TextInput } from 'react-native';
import { cleverTapEvents, gaEvents, logGAEvent, recordEvent } from '#/analytics';
import {
  applyCustomToast,
  failureToast,
  NewPasswordFields,
  RoundButton,
  TextField,
} from '#/components';
import { BirthDateField } from '#/components/fields/BirthDateField';
import { useCalmError } from '#/components/fields/useCalmError';
import { NAME_MAX_LENGTH, PASSWORD_MAX_LENGTH } from '#/constants/account';
import { useText } from '#/localisation';
import { hasErrorCode } from '#/services/errorCodes';
import type { ServiceFailure } from '#/services/failures';
import { fetchSignInWithPassword, saveSignUpDataUpdated } from '#/services/signIn';
import type { SessionRecord } from '#/store/types';
import { type AccountIdentifier, identifierBody } from '#/utils/identifier';
import { StepCard } from './StepCard';
import { contactParameters, type SignIn } from './useSignIn';

/**
 * A session without a subscriber falls back to an empty object, so the event is still recorded,
 * with undefined fields, instead of throwing.
 */
function recordRegistration({ subscriber = {} }: SessionRecord) {
  recordEvent(
    cleverTapEvents.SIGNED_UP,
    {
      'Subscriber ID': subscriber.customerId,
      SubscriberName: subscriber.name,
      DateOfBirth: subscriber.dateOfBirth,
      MobileNumber: subscriber.phoneNumber,
      Email: subscriber.email,
    },
    false,
  );
}

/** Creates the account. If an earlier attempt created it but the response was lost, signs in to it instead. */
async function makeAccount(
  identifier: AccountIdentifier,
  details: { name: string; dateOfBirth?: string; password: string },
) {
  try {
    return await saveSignUpDataUpdated({
      ...identifierBody(identifier, 'phoneNumber'),
      ...details,
    });
  } catch (failure) {
    // Only this code leads to the sign-in attempt below. Every other failure goes to the caller
    // unchanged.
    if (!hasErrorCode(failure, 'ERR_100_300')) throw failure;
    const { password } = details;
    // The password decides whether the existing account is the viewer's own. If signing in fails
    // as well, the first failure is thrown, so the viewer learns why registering failed and not
    // about a login they never asked for.
    return fetchSignInWithPassword({ ...identifierBody(identifier), password }).catch(() => {
      throw failure;
    });
  }
}

/** The last step of signing up, after the one-time code was confirmed. */
export function SignUp({ signIn }: { signIn: SignIn }) {
  const text = useText();
  const { identifier, signUpForm: form } = signIn;
  const { name, date, dateOfBirth, newPassword } = form;
  const nameError = useCalmError(form.nameError);
  // The two refs carry the focus through the form: submitting the name focuses the date,
  // submitting the date focuses the password, and submitting the passwords calls `createUser`.
  const dateField = useRef<Pick<TextInput, 'focus'>>(null);
  const passwordField = useRef<TextInput>(null);

  const createUser = async () => {
    if (!form.isGood) return form.complain();
    const contact = contactParameters(identifier);
    try {
      // Only leading spaces are cut from the name, so ' Asha ' is sent as 'Asha '. An undefined
      // `dateOfBirth` marks the date field as wrong, while any other empty value passes as no
      // date. In both cases the property is left out of the request.
      const session = await signIn.signInBy(() =>
        makeAccount(identifier, {
          name: name.trimStart(),
          ...(dateOfBirth && { dateOfBirth }),
          password: newPassword.password,
        }),
      );
      logGAEvent(gaEvents.REGISTER_CONFIRM, contact);
      // `signInBy` can finish without a session. The toast and the registration record need one,
      // so they are skipped then, although the confirmation is already logged.
      if (!session) return;
      applyCustomToast(text('registrationSuccessful'));
      recordRegistration(session);
    } catch (failure) {
      const { message } = failure as ServiceFailure;
      logGAEvent(gaEvents.REGISTER_FAILURE, { ...contact, error: message });
      failureToast(failure);
    }
  };

  return (
    <StepCard title={text('you_are_almost_done')} info={text('please_enter_your')}>
      <TextField
        label={text('signUpName')}
        value={name}
        onChangeText={form.setName}
        maxLength={NAME_MAX_LENGTH}
        helpText={text('name_error')}
        error={text(nameError)}
        autoCapitalize="words"
        autoComplete="name"
        onSubmitEditing={() => dateField.current?.focus()}
      />
      <BirthDateField
        ref={dateField}
        label={text('date_Of_Birth')}
        value={date}
        onChange={form.setDate}
        hasError={dateOfBirth === undefined}
        onSubmitEditing={() => passwordField.current?.focus()}
      />
      <NewPasswordFields
        ref={passwordField}
        entry={newPassword}
        maxLength={PASSWORD_MAX_LENGTH}
        onSubmitEditing={createUser}
      />
      <RoundButton
        text={text('login')}
        onPress={createUser}
        loading={signIn.isBusy}
        disabled={signIn.isBusy}
      />
    </StepCard>
  );
}
