/*
 * Signs in to an existing account with its password. `logIn` checks for an empty field, sends the
 * request through `signIn.signInBy` and hands failures to `tellWhy`, which answers with an error
 * at the field, a dialog or a toast. The error state holds a text key, not the text, and is
 * translated on rendering.
 */
import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { gaEvents, logGAEvent } from '#/analytics';
import { CommonModal, failureToast, PasswordField, RoundButton, TextLink } from '#/components';
import { LOGIN_FLOW_LAYOUTS, PASSWORD_MAX_LENGTH } from '#/constants/account';
import { useText } from '#/localisation';
import { hasErrorCode } from '#/services/errorCodes';
import { ServiceFailure } from '#/services/failures';
import { fetchSignInWithPassword } from '#/services/signIn';
import { useAppSelector } from '#/store';
import { selectConfig } from '#/store/selectors';
import { identifierBody } from '#/utils/identifier';
import { AccountName } from './AccountName';
import { StepCard } from './StepCard';
import { contactParameters, type SignIn } from './useSignIn';

export function Password({ signIn }: { signIn: SignIn }) {
  const text = useText();
  const { identifier } = signIn;
  const field = useRef<TextInput>(null);
  const [password, setPassword] = useState('');
  /** Text key of the error. */
  const [error, setError] = useState('');
  // `findAccount` stores this token when it finds the account. It is sent only if the
  // configuration has the captcha switched on for login.
  const token = useAppSelector((state) => state.auth.ttlToken);
  const needsToken = useAppSelector(selectConfig)?.useCaptchaOnLogin;

  // Used for the errors the viewer can correct by typing. Focus returns to the field, and the next
  // keystroke clears the error.
  const refuse = (reason: string) => {
    setError(reason);
    field.current?.focus();
  };

  const tellWhy = (failure: unknown) => {
    // Both codes lead to the same message at the field, so the viewer isn't told which of them the
    // backend gave.
    if (hasErrorCode(failure, 'ERR_100_376', 'ERR_100_309')) {
      refuse('incorrect_password');
    } else if (hasErrorCode(failure, 'ERR_100_310')) {
      // The backend supplies the wording of this dialog. The cast only informs the type checker
      // and converts nothing.
      const { message, description } = failure as ServiceFailure;
      CommonModal.show({
        title: message,
        description,
        confirmButtonText: 'update_password',
        onPressConfirm: () => {
          // The dialog is hidden first, as it would otherwise remain over the reset step that
          // opens next.
          CommonModal.hide();
          signIn.setCurrentLayout(LOGIN_FLOW_LAYOUTS.forgotPassword);
        },
        closeButtonText: 'close',
      });
    } else {
      failureToast(failure);
    }
  };

  const logIn = async () => {
    logGAEvent(gaEvents.LOGIN_PASSWORD, contactParameters(identifier));
    // The attempt has been logged by now, so pressing login with an empty field counts as
    // `LOGIN_PASSWORD` but sends no request and logs no `LOGIN_FAILURE`.
    if (!password) return refuse('empty_msg');
    try {
      await signIn.signInBy(async () =>
        fetchSignInWithPassword({
          ...identifierBody(identifier),
          password,
          ...(needsToken && { token }),
        }),
      );
    } catch (failure) {
      // Only a `ServiceFailure` has its message logged. Other errors are recorded with an empty
      // text.
      logGAEvent(gaEvents.LOGIN_FAILURE, {
        email: identifier.userName,
        login_type: 'Email',
        error: failure instanceof ServiceFailure ? failure.message : '',
      });
      tellWhy(failure);
    }
  };

  return (
    <StepCard title={text('enterPassword')}>
      <AccountName identifier={identifier} />
      <PasswordField
        ref={field}
        label={text('password')}
        value={password}
        onChangeText={(typed) => {
          setPassword(typed);
          setError('');
        }}
        maxLength={PASSWORD_MAX_LENGTH}
        error={text(error)}
        onSubmitEditing={logIn}
      />
      <RoundButton
        text={text('login')}
        onPress={logIn}
        loading={signIn.isBusy}
        disabled={signIn.isBusy}
      />
      <TextLink label={text('ResetPassword')} onPress={signIn.recoverPassword} />
    </StepCard>
  );
}
