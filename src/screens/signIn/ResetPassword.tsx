/*
 * Sets a new password for the identifier whose one-time code was just confirmed. `useNewPassword`
 * holds and judges the entry, and the request proves the confirmation with the token that
 * `OtpScreen` left in `signIn.resetToken`. Success returns to the `login` layout, while a failure
 * shows a toast and keeps the entry for another try.
 */
import {
  CommonModal,
  failureToast,
  NewPasswordFields,
  RoundButton,
  useNewPassword,
} from '#/components';
import { LOGIN_FLOW_LAYOUTS, PASSWORD_MAX_LENGTH } from '#/constants/account';
import { useText } from '#/localisation';
import { resetPassword } from '#/services/signIn';
import { identifierBody } from '#/utils/identifier';
import { AccountName } from './AccountName';
import { StepCard } from './StepCard';
import type { SignIn } from './useSignIn';

/** The last step of a password reset. The viewer then signs in with the new password. */
export function ResetPassword({ signIn }: { signIn: SignIn }) {
  const text = useText();
  const { identifier, resetToken } = signIn;
  const newPassword = useNewPassword();

  const onResetPress = async () => {
    // Nothing is sent until the entry is good. `demandBoth` answers the press instead.
    if (!newPassword.isGood) return newPassword.demandBoth();
    try {
      const { message, description } = await signIn.run(async () =>
        resetPassword({
          ...identifierBody(identifier),
          password: newPassword.password,
          userResetToken: resetToken.current,
          isExemptCurrentDevice: true,
        }),
      );
      // The layout changes before the dialog appears, so the login step is already behind it and
      // the confirm button needs no handler of its own.
      signIn.setCurrentLayout(LOGIN_FLOW_LAYOUTS.login);
      CommonModal.show({ title: message, description, confirmButtonText: 'proceed_to_login' });
    } catch (failure) {
      failureToast(failure);
    }
  };

  return (
    <StepCard title={text('create_new_password')} info={text('different_password')}>
      <AccountName identifier={identifier} greeting={text('hi')} />
      <NewPasswordFields
        entry={newPassword}
        maxLength={PASSWORD_MAX_LENGTH}
        autoFocus
        onSubmitEditing={onResetPress}
      />
      <RoundButton
        text={text('reset_password')}
        onPress={onResetPress}
        loading={signIn.isBusy}
        disabled={signIn.isBusy}
      />
    </StepCard>
  );
}
