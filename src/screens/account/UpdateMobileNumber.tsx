import { useRef, useState } from 'react';
import { gaEvents, logGAEvent } from '#/analytics';
import { type PhoneInputHandle, TextInputBox } from '#/components';
import { useCalmError } from '#/components/fields/useCalmError';
import { OtpSheet, useOtpRequest } from '#/components/otp';
import { FLOW_TYPE, USERNAME_TYPE } from '#/constants/account';
import { useText } from '#/localisation';
import { envConfig } from '#/services/environment';
import { fullIdentifier, repeatsDialCode } from '#/utils/identifier';
import { FieldForm } from './FieldForm';
import { useFieldUpdate } from './useFieldUpdate';

/** Takes another mobile number once the viewer has shown that it is theirs. */
export function UpdateMobileNumber() {
  const text = useText();
  const phoneInput = useRef<PhoneInputHandle>(null);
  const [{ userName, countryCode, isGood }, setNumber] = useState({
    userName: '',
    countryCode: envConfig.homeDialCode,
    isGood: false,
  });
  const { requestOtp, isRequesting, otpSheet } = useOtpRequest();
  const { update, isBusy } = useFieldUpdate({});
  const error = useCalmError(userName && !isGood ? 'enter_valid_mobile_Number' : undefined);

  const change = (changes: { userName?: string; countryCode?: string }) => {
    const next = { userName, countryCode, ...changes };
    const isValid = phoneInput.current?.isValidNumber(next.userName, next.countryCode) ?? false;
    setNumber({ ...next, isGood: isValid && !repeatsDialCode(next.userName, next.countryCode) });
  };

  const confirm = () => {
    if (!isGood) return;
    const identifier = { userName, countryCode, userNameType: USERNAME_TYPE.phone };
    const phoneNumber = fullIdentifier(identifier);
    logGAEvent(gaEvents.ACCOUNT_MOBILENUMBER_ENTER, { phone_number: phoneNumber });
    requestOtp({
      ...identifier,
      flowType: FLOW_TYPE.SIGN_UP,
      onSent: () => logGAEvent(gaEvents.ACCOUNT_MOBILENUMBER_OTP_ENTER),
      onConfirmed: () => update({ phoneNumber }),
    });
  };

  return (
    <FieldForm isGood={isGood} isBusy={isRequesting || isBusy} onUpdate={confirm}>
      <TextInputBox
        label={text('enterMobileNumber')}
        emailLogin={false}
        value={userName}
        onChangeText={(typed) => change({ userName: typed.replace(/[\s-]/g, '') })}
        onChangeCountryCode={({ callingCode }) => change({ countryCode: `+${callingCode[0]}` })}
        phoneInputRef={phoneInput}
        error={error}
        errorMessage={text(error)}
        keyboardType="number-pad"
        onSubmitEditing={confirm}
      />
      <OtpSheet {...otpSheet} />
    </FieldForm>
  );
}
