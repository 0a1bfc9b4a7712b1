/*
 * Asks for the mobile number that a plan is paid with, and passes it to `onPay`. The outer
 * component controls the sheet and blocks closing while a payment is busy; the form inside holds
 * the typed text and the number that the phone field derives from it. Paying is possible only once
 * that number exists.
 */
import { useState } from 'react';
import { Text } from 'react-native';
import { GradientButton, PhoneField, Sheet } from '#/components';
import { useCalmError } from '#/components/fields/useCalmError';
import { priceOf } from '#/flows/subscription';
import { useText } from '#/localisation';
import type { PackRecord } from '#/store/types';
import { texts } from './texts';

type WalletNumberSheetProps = {
  visible: boolean;
  plan: PackRecord;
  isBusy: boolean;
  onClose: () => void;
  onPay: (accountNumber: string) => void;
};

/** Can't be closed during the payment request: if the request fails, the viewer can try again with the same number. */
export function WalletNumberSheet({ visible, isBusy, onClose, ...form }: WalletNumberSheetProps) {
  const text = useText();
  return (
    <Sheet visible={visible} onClose={() => isBusy || onClose()} title={text('enter_your_mobile')}>
      {/* Unmounted when the sheet closes, which clears the number and its country. */}
      {visible && <WalletForm isBusy={isBusy} {...form} />}
    </Sheet>
  );
}

function WalletForm({
  plan,
  isBusy,
  onPay,
}: Pick<WalletNumberSheetProps, 'plan' | 'isBusy' | 'onPay'>) {
  const text = useText();
  // The raw text and the usable number are separate states: the text feeds the field, and only
  // `number` is ever paid with.
  const [typed, setTyped] = useState('');
  const [number, setNumber] = useState<string>();
  // An empty field counts as no error, so the form doesn't open with a complaint.
  const error = useCalmError(typed && !number ? 'valid_mobile_number' : undefined);

  // The keyboard's submit key calls this too and bypasses the disabled button, so both conditions
  // are checked again here.
  const pay = () => {
    if (number && !isBusy) onPay(number);
  };

  return (
    <>
      <Text style={texts.quiet}>{text('please_provide_mobile_number')}</Text>
      <PhoneField
        label={text('enter_here')}
        aria-label={text('MOBILE')}
        value={typed}
        onChangeText={setTyped}
        onChangeNumber={setNumber}
        error={text(error)}
        onSubmitEditing={pay}
      />
      <GradientButton
        text={`${text('proceed')} · ${priceOf(plan)}`}
        loading={isBusy}
        disabled={!number || isBusy}
        onPress={pay}
      />
    </>
  );
}
