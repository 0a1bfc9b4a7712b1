/*
 * Collects a phone number, has a one-time code sent to it and passes the number on to the account
 * update. `PhoneField` reports both the raw text and the number it recognises in it; the form can
 * only be submitted with the latter.
 */
import { useState } from 'react';
import { gaEvents, logGAEvent } from '#/analytics';
import { PhoneField } from '#/components';
import { useCalmError } from '#/components/fields/useCalmError';
import { OtpModal, useOtpRequest } from '#/components/otp';
import { FLOW_TYPE, USERNAME_TYPE } from '#/constants/account';
import { useText } from '#/localisation';
import { FieldForm } from './FieldForm';
import { useFieldUpdate } from './useFieldUpdate';

/** The number is only saved after the viewer has entered the one-time code that was sent to it. */
export function UpdateMobileNumber() {
  const text = useText();
  const [typed, setTyped] = useState('');
  const [phoneNumber, setPhoneNumber] = useState<string>();
  const { requestOtp, isRequesting, otpSheet } = useOtpRequest();
  const { update, isBusy } = useFieldUpdate({});
  // An empty field is no error; there must be some text that gives no number.
  const error = useCalmError(typed && !phoneNumber ? 'enter_valid_mobile_Number' : undefined);

  // The keyboard can submit without a valid number, hence the check. `onOtpSuccess` keeps the
  // number the code was requested for, even if the field changes meanwhile.
  const confirm = () => {
    if (!phoneNumber) return;
    logGAEvent(gaEvents.ACCOUNT_MOBILENUMBER_ENTER, { phone_number: phoneNumber });
    requestOtp({
      userName: phoneNumber,
      userNameType: USERNAME_TYPE.phone,
      flowType: FLOW_TYPE.SIGN_UP,
      onSent: () => logGAEvent(gaEvents.ACCOUNT_MOBILENUMBER_OTP_ENTER),
      onOtpSuccess: () => update({ phoneNumber }),
    });
  };

  return (
    <FieldForm canSave={!!phoneNumber} isBusy={isRequesting || isBusy} onUpdate={confirm}>
      <PhoneField
        label={text('enterMobileNumber')}
        value={typed}
        onChangeText={setTyped}
        onChangeNumber={setPhoneNumber}
        error={text(error)}
        onSubmitEditing={confirm}
      />
      <OtpModal {...otpSheet} />
    </FieldForm>
  );
}
