/*
 * Renders the two password fields of a form that sets a new password. Values, errors and change
 * handlers come from `entry`, so the parent keeps the state and can read it when the form is
 * submitted. Each error passes through `useCalmError` before it is translated and shown.
 */
import { type Ref, useRef } from 'react';
import type { TextInput } from 'react-native';
import { useText } from '#/localisation';
import { PasswordField } from './PasswordField';
import { useCalmError } from './useCalmError';
import type { NewPassword } from './useNewPassword';

interface NewPasswordFieldsProps {
  entry: NewPassword;
  /** Text keys for `useText`. */
  labels?: { password: string; confirmation: string };
  maxLength?: number;
  /**
   * Concerns the first field only. The second one never requests the focus on mount.
   */
  autoFocus?: boolean;
  /** Called for Enter in the second field. In the first field Enter moves the focus to the second one. */
  onSubmitEditing?: () => void;
  /** Refers to the first field. */
  ref?: Ref<TextInput>;
}

export function NewPasswordFields({
  entry,
  labels = { password: 'create_new_password', confirmation: 'confirm_new_password' },
  maxLength,
  autoFocus = false,
  onSubmitEditing,
  ref,
}: NewPasswordFieldsProps) {
  const text = useText();
  const second = useRef<TextInput>(null);
  const { password, confirmation, errors, onChangePassword, onChangeConfirmPassword } =
    entry.fields;
  // A changed error stays hidden until it has been the same for 700 ms, so a length error doesn't
  // flash up at the first letter.
  const passwordError = useCalmError(errors.password);
  const confirmationError = useCalmError(errors.confirmation);

  // Both fields set `autoFocus` explicitly, because `FieldFrame` defaults it to true and they
  // would otherwise compete for the focus.
  return (
    <>
      <PasswordField
        ref={ref}
        label={text(labels.password)}
        value={password}
        onChangeText={onChangePassword}
        error={text(passwordError)}
        helpText={text('password_length')}
        maxLength={maxLength}
        autoFocus={autoFocus}
        autoComplete="new-password"
        onSubmitEditing={() => second.current?.focus()}
      />
      <PasswordField
        ref={second}
        label={text(labels.confirmation)}
        value={confirmation}
        onChangeText={onChangeConfirmPassword}
        error={text(confirmationError)}
        maxLength={maxLength}
        autoFocus={false}
        autoComplete="new-password"
        onSubmitEditing={onSubmitEditing}
      />
    </>
  );
}
