import { useState } from 'react';
import { useNewPassword } from '#/components';
import { birthDateOf } from '#/utils/birthDate';
import { validateData } from '#/utils/validation';

const noDate = { day: '', month: '', year: '' };

/** What a new account is made of, as it is typed. It outlives a way back to an earlier step. */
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
    /** Says which of the fields still has to be filled. */
    complain: () => {
      setSent(true);
      newPassword.demandBoth();
    },
  };
}
