/*
 * Collects a new e-mail address, proves that the viewer can read its mail, and then saves it.
 * `confirm` asks for a code for the typed address, the sheet takes the code, and its success
 * callback calls `update`. The form counts as busy during both the request and the saving.
 */
import { useState } from 'react';
import { gaEvents } from '#/analytics';
import { TextField } from '#/components';
import { useCalmError } from '#/components/fields/useCalmError';
import { OtpModal, useOtpRequest } from '#/components/otp';
import { FLOW_TYPE } from '#/constants/account';
import { useText } from '#/localisation';
import { validateData } from '#/utils/validation';
import { FieldForm } from './FieldForm';
import { useFieldUpdate } from './useFieldUpdate';

/** The address is only saved after the viewer has entered the one-time code that was sent to it. */
export function AddEmail() {
  const text = useText();
  const [typed, setTyped] = useState('');
  // Phone keyboards add a space after a suggested address.
  const email = typed.trim();
  const { requestOtp, isRequesting, otpSheet } = useOtpRequest();
  const { update, isBusy } = useFieldUpdate({
    success: gaEvents.ACCOUNT_EMAIL_SUCCESS,
    failure: gaEvents.ACCOUNT_EMAIL_FAILURE,
  });
  const isGood = validateData('email_only', email);
  // An empty field is not good either, so the button stays disabled, but it gets no error: ''
  // gives `undefined`, 'anna@' gives 'enter_valid_emailId'.
  const error = useCalmError(email && !isGood ? 'enter_valid_emailId' : undefined);

  // The keyboard's submit key calls this too and bypasses the disabled button, so validity is
  // tested here again.
  const confirm = () =>
    isGood &&
    requestOtp({
      userName: email,
      flowType: FLOW_TYPE.SIGN_UP,
      // The closure keeps the address the code was requested for, whatever is typed afterwards.
      onOtpSuccess: () => update({ email }),
    });

  return (
    <FieldForm canSave={isGood} isBusy={isRequesting || isBusy} onUpdate={confirm}>
      <TextField
        label={text('enterEmail')}
        value={typed}
        onChangeText={setTyped}
        error={text(error)}
        keyboardType="email-address"
        autoComplete="email"
        onSubmitEditing={confirm}
      />
      <OtpModal {...otpSheet} />
    </FieldForm>
  );
}
