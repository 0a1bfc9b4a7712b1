/*
 * Signs in with an identifier and a password. The call runs through the `signIn` of the parent,
 * which also supplies the busy state, and a failure ends in a toast.
 */
import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { failureToast, PasswordField } from '#/components';
import { IdentifierForm } from '#/flows/signIn/IdentifierForm';
import { useIdentifierEntry } from '#/flows/signIn/useIdentifierEntry';
import type { SignInCall } from '#/flows/signIn/useSignInCall';
import { useText } from '#/localisation';
import { fetchSignInWithPassword } from '#/services/signIn';
import { identifierBody } from '#/utils/identifier';

export function PasswordForm({ signIn }: { signIn: SignInCall }) {
  const text = useText();
  const entry = useIdentifierEntry();
  const [password, setPassword] = useState('');
  const field = useRef<TextInput>(null);

  const proceed = async () => {
    // Without a password nothing is sent; the focus moves to the empty field instead, so the first
    // press after typing the identifier leads on to the password.
    if (!password) return field.current?.focus();
    try {
      // The request is passed as a function, so that `signInBy` decides when it starts.
      await signIn.signInBy(() => fetchSignInWithPassword({ ...identifierBody(entry), password }));
    } catch (failure) {
      failureToast(failure);
    }
  };

  return (
    <IdentifierForm identifier={entry} onProceed={proceed} isBusy={signIn.isBusy} action="signIn">
      <PasswordField
        ref={field}
        label={text('password')}
        value={password}
        onChangeText={setPassword}
        autoFocus={false}
        onSubmitEditing={proceed}
      />
    </IdentifierForm>
  );
}
