/*
 * Asks for the password of the account typed in the step before and signs the viewer in. The raw
 * text in `account` is shown as the note and turned into an identifier only when the form is
 * submitted.
 */
import { useState } from 'react';
import { failureToast, PasswordField } from '#/components';
import { useSignInCall } from '#/flows/signIn/useSignInCall';
import { useText } from '#/localisation';
import { fetchSignInWithPassword } from '#/services/signIn';
import { identifierBody } from '#/utils/identifier';
import { FormPage } from '../FormPage';
import { TvButton } from '../kit';
import { toIdentifier } from './identifier';

export function Password({ account }: { account: string }) {
  const text = useText();
  const [password, setPassword] = useState('');
  const { signInBy, isBusy } = useSignInCall();

  const signIn = async () => {
    // The keyboard can submit an empty field even though the button is disabled then.
    if (!password) return;
    try {
      // Building the identifier inside the callback makes it part of the sign-in call, so a
      // failure there ends in the same toast as a refused password.
      await signInBy(async () => {
        const identifier = await toIdentifier(account);
        return fetchSignInWithPassword({ ...identifierBody(identifier), password });
      });
    } catch (failure) {
      failureToast(failure);
    }
  };

  return (
    <FormPage title={text('enterPassword')} note={account}>
      <PasswordField
        label={text('enterYourPassword')}
        value={password}
        onChangeText={setPassword}
        autoFocus={false}
        onSubmitEditing={signIn}
      />
      <TvButton
        buttonText={text('verify')}
        disabled={!password}
        loading={isBusy}
        onPress={signIn}
      />
    </FormPage>
  );
}
