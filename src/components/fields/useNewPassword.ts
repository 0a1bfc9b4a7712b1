import { useState } from 'react';
import { validateData } from '#/utils/validation';

/** Text keys of the error messages. */
type Errors = { password?: string; confirmation?: string };

const mismatch = (confirmation: string, password: string) =>
  confirmation && confirmation !== password ? 're_password_error' : undefined;

/** The state of a new password, which has to be typed twice. `NewPasswordFields` renders it. */
export function useNewPassword() {
  const [password, setPassword] = useState('');
  const [confirmation, setConfirmation] = useState('');
  const [errors, setErrors] = useState<Errors>({});

  const onChangePassword = (next: string) => {
    setPassword(next);
    // An empty field means that the viewer is about to type another password, so it isn't compared with the
    // confirmation yet.
    setErrors((former) =>
      next
        ? {
            password: validateData('signupPassword', next) ? undefined : 'password_length',
            confirmation: mismatch(confirmation, next),
          }
        : { confirmation: former.confirmation },
    );
  };

  const onChangeConfirmPassword = (next: string) => {
    setConfirmation(next);
    setErrors((former) => ({ ...former, confirmation: mismatch(next, password) }));
  };

  return {
    password,
    confirmation,
    isGood: !!password && !!confirmation && !errors.password && !errors.confirmation,
    /** Shows an error in each empty field. For forms that can be submitted before both fields are filled in. */
    demandBoth: () =>
      setErrors({
        password: password ? errors.password : 'empty_msg',
        confirmation: confirmation ? errors.confirmation : 'empty_msg',
      }),
    fields: { password, confirmation, errors, onChangePassword, onChangeConfirmPassword },
  };
}

export type NewPassword = ReturnType<typeof useNewPassword>;
