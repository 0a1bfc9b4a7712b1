import { useState } from 'react';
import { useNewPassword } from '#/components';
import { birthDateOf } from '#/utils/birthDate';
import { validateData } from '#/utils/validation';

const noDate = { day: '', month: '', year: '' };

/** `useSignIn` calls this hook, so that the input is kept when the viewer goes back to an earlier step. */
export function useSignUpForm() {
  const [name, setName] = useState('');
  const [date, setDate] = useState(noDate);
  const [wasSent, setSent] = useState(false);
  const newPassword = useNewPassword();

  const dateOfBirth = birthDateOf(date);
  const missing = wasSent ? 'empty_msg' : '';
  const nameError = name.trim() ? (validateData('signupName', name) ? '' : 'name_error') : missing;

  return {
    name,
    setName,
    nameError,
    date,
    setDate,
    dateOfBirth,
    newPassword,
    isGood: !!name.trim() && !nameError && dateOfBirth !== undefined && newPassword.isGood,
    /** Shows an error at each required field that is empty. */
    complain: () => {
      setSent(true);
      newPassword.demandBoth();
    },
  };
}
