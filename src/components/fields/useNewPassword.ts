import { useState } from 'react';
import { validateData } from '#/utils/validation';

/** Keys of the texts that say what is wrong. */
type Errors = { password?: string; confirmation?: string };

const mismatch = (confirmation: string, password: string) =>
  confirmation && confirmation !== password ? 're_password_error' : undefined;

/** A new password, typed twice. `NewPasswordFields` draws it. */
export function useNewPassword() {
  const [password, setPassword] = useState('');
  const [confirmation, setConfirmation] = useState('');
  const [errors, setErrors] = useState<Errors>({});

  const onChangePassword = (next: string) => {
    setPassword(next);
    // Whoever empties the field is about to type anew: no reason to complain about the other one.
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
    /** For forms whose button is always enabled: says which of the fields still has to be filled. */
    demandBoth: () =>
      setErrors({
        password: password ? errors.password : 'empty_msg',
        confirmation: confirmation ? errors.confirmation : 'empty_msg',
      }),
    fields: { password, confirmation, errors, onChangePassword, onChangeConfirmPassword },
  };
}

export type NewPassword = ReturnType<typeof useNewPassword>;
