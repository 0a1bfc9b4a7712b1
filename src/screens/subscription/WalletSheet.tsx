/*
 * Asks for the phone number whose wallet pays for a plan, and passes it on as one full identifier.
 * The form keeps the number, its dial code and the verdict on both in a single state, which every
 * edit replaces as a whole. The phone input does the validation through a ref, and the verdict
 * then controls the error, the button and the submit key.
 */
import { useRef, useState } from 'react';
import { Text } from 'react-native';
import { GradientButton, type PhoneInputHandle, Sheet, TextInputBox } from '#/components';
import { useCalmError } from '#/components/fields/useCalmError';
import { USERNAME_TYPE } from '#/constants/account';
import { useText } from '#/localisation';
import { envConfig } from '#/services/environment';
import type { PackRecord } from '#/store/records';
import { fullIdentifier, repeatsDialCode } from '#/utils/identifier';
import { priceOf } from './plan';
import { texts } from './texts';

type WalletSheetProps = {
  visible: boolean;
  plan: PackRecord;
  isBusy: boolean;
  onClose: () => void;
  onPay: (accountNumber: string) => void;
};

/** Asks whose wallet pays. A request under way keeps it open: its answer has to be heard. */
export function WalletSheet({ visible, isBusy, onClose, ...form }: WalletSheetProps) {
  const text = useText();
  return (
    <Sheet visible={visible} onClose={() => isBusy || onClose()} title={text('enter_your_mobile')}>
      {/* Closed, it forgets the number together with its country. */}
      {visible && <WalletForm isBusy={isBusy} {...form} />}
    </Sheet>
  );
}

function WalletForm({ plan, isBusy, onPay }: Pick<WalletSheetProps, 'plan' | 'isBusy' | 'onPay'>) {
  const text = useText();
  const phoneInput = useRef<PhoneInputHandle>(null);
  // `isGood` always belongs to the number and dial code stored beside it, because the three are
  // only set together.
  const [{ userName, countryCode, isGood }, setNumber] = useState({
    userName: '',
    countryCode: envConfig.homeDialCode,
    isGood: false,
  });
  const error = useCalmError(userName && !isGood ? 'valid_mobile_number' : undefined);

  // Called with just the part that was edited, either the number or the dial code. A new country
  // therefore has the existing number checked again.
  const change = (changes: { userName?: string; countryCode?: string }) => {
    // The state variables still hold the values from before the edit, so the check has to use this
    // merged copy.
    const next = { userName, countryCode, ...changes };
    // While the ref is empty, the number counts as invalid and can't be paid with.
    const isValid = phoneInput.current?.isValidNumber(next.userName, next.countryCode) ?? false;
    setNumber({ ...next, isGood: isValid && !repeatsDialCode(next.userName, next.countryCode) });
  };

  // Also runs from the keyboard's submit key, which the button's `disabled` doesn't stop.
  const pay = () => {
    if (!isGood || isBusy) return;
    onPay(fullIdentifier({ userName, countryCode, userNameType: USERNAME_TYPE.phone }));
  };

  return (
    <>
      <Text style={texts.quiet}>{text('please_provide_mobile_number')}</Text>
      <TextInputBox
        label={text('enter_here')}
        emailLogin={false}
        value={userName}
        onChangeText={(typed) => change({ userName: typed.replace(/[\s-]/g, '') })}
        onChangeCountryCode={({ callingCode }) => change({ countryCode: `+${callingCode[0]}` })}
        phoneInputRef={phoneInput}
        error={error}
        errorMessage={text(error)}
        keyboardType="number-pad"
        onSubmitEditing={pay}
      />
      <GradientButton
        text={`${text('proceed')} · ${priceOf(plan)}`}
        loading={isBusy}
        disabled={!isGood || isBusy}
        onPress={pay}
      />
    </>
  );
}
