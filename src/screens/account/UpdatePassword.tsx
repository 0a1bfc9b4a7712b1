/*
 * Serves both viewers with a password and those without one, depending on `canBeUpdated`. The
 * current password is asked for, checked and sent only in the first case. Saving doesn't use
 * `useFieldUpdate`, because success ends the session instead of returning to the previous page.
 */
import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { gaEvents, logGAEvent } from '#/analytics';
import {
  applyCustomToast,
  failureToast,
  NewPasswordFields,
  PasswordField,
  useNewPassword,
} from '#/components';
import { useCalmError } from '#/components/fields/useCalmError';
import { signOutLocally } from '#/flows/signOut';
import { useText } from '#/localisation';
import { useRouteParams } from '#/navigation/params';
import { changePassword } from '#/services/account';
import { useOneCall } from '#/services/fetching/oneCall';
import { validateData } from '#/utils/validation';
import { FieldForm } from './FieldForm';

/** Returns the text key of an error. Only checks the length: the backend decides whether the password is right. */
function oldPasswordError(oldPassword?: string) {
  // `undefined` means the field hasn't been touched, so a fresh form shows no error. A field that
  // was filled and then cleared holds "" and gets `empty_msg`; an entry of the wrong length gets
  // `password_length`.
  if (oldPassword === undefined || validateData('signupPassword', oldPassword)) return undefined;
  return oldPassword ? 'password_length' : 'empty_msg';
}

/** Sets the first password or changes it. The viewer is then signed out and has to sign in with the new password. */
export function UpdatePassword() {
  const text = useText();
  const { canBeUpdated: hasPassword } = useRouteParams<'UpdateAccount'>();
  const [oldPassword, setOldPassword] = useState<string>();
  const error = useCalmError(oldPasswordError(oldPassword));
  const entry = useNewPassword();
  const newPasswordField = useRef<TextInput>(null);
  const { run, isBusy } = useOneCall();
  // Without an existing password only the new entry counts; otherwise the current one must pass
  // its check as well.
  const isGood = entry.isGood && (!hasPassword || validateData('signupPassword', oldPassword));

  const save = async () => {
    if (!isGood) return;
    const { password: newPassword, confirmation: confirmPassword } = entry;
    try {
      // If there is no password yet, spreading `false` adds nothing, so the request has no
      // `oldPassword` property at all.
      await run(() =>
        changePassword({ newPassword, confirmPassword, ...(hasPassword && { oldPassword }) }),
      );
      logGAEvent(gaEvents.ACCOUNT_PASSWORD_SUCCESS);
      applyCustomToast(text('logged_out'));
      // Reached only after the change has succeeded. A refused change jumps to the `catch`, which
      // leaves the viewer signed in and the form filled for another attempt.
      signOutLocally({ hideDialog: false });
    } catch (failure) {
      logGAEvent(gaEvents.ACCOUNT_PASSWORD_FAILURE, { error: (failure as Error).message });
      failureToast(failure);
    }
  };

  return (
    <FieldForm canSave={isGood} isBusy={isBusy} onUpdate={save}>
      {hasPassword && (
        <PasswordField
          label={text('current_password')}
          value={oldPassword}
          onChangeText={setOldPassword}
          error={text(error)}
          autoComplete="current-password"
          onSubmitEditing={() => newPasswordField.current?.focus()}
        />
      )}
      <NewPasswordFields
        ref={newPasswordField}
        entry={entry}
        labels={{ password: 'new_password', confirmation: 'confirm_password' }}
        autoFocus={!hasPassword}
        onSubmitEditing={save}
      />
    </FieldForm>
  );
}
