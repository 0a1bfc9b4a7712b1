/*
 * Links a smart card to the viewer's account in two steps. `link` first sends the complete number
 * to the backend, whose answer holds a token and the contact details for the one-time code. These
 * open the code sheet, and its success callback refreshes the subscriptions and tells the caller.
 * The hook owns the number and the sheet's state, and reports each step to analytics.
 */
import { useState } from 'react';
import { cleverTapEvents, gaEvents, logGAEvent, recordEvent } from '#/analytics';
import { applyCustomToast, failureToast } from '#/components';
import { type OtpModalProps, recordGenerateOtp } from '#/components/otp';
import { FLOW_TYPE, USERNAME_TYPE } from '#/constants/account';
import { recordSubscriptionInitiated } from '#/flows/subscription';
import { failureText, isRefusal } from '#/services/failures';
import { useOneCall } from '#/services/fetching/oneCall';
import { createSmartCardToken, renewSubscribeDetails } from '#/services/subscriptions';
import { store } from '#/store';
import { selectSubscriber } from '#/store/selectors';
import { SMART_CARD_LENGTH } from './cardNumber';

/**
 * Runs before the request, so attempts that the backend refuses are reported as well.
 */
function reportNumber(smartCard: string) {
  const { name, customerId } = selectSubscriber(store.getState()) ?? {};
  recordSubscriptionInitiated('SmartCard_Subscription');
  recordEvent(cleverTapEvents.AddSmartCardNumber, {
    NewSmartCardNumber: smartCard,
    SubscriberName: name,
    'Subscriber ID': customerId,
  });
}

/** The card is only linked after the viewer has entered the one-time code that was sent to the card's owner. */
export function useSmartCard(onLinked: () => void) {
  const [number, setNumber] = useState('');
  const [sheet, setSheet] = useState<Omit<OtpModalProps, 'onClose'>>({ visible: false });
  const { run, isBusy } = useOneCall();
  // Only the length is compared here, so the caller has to keep other characters out of the
  // number.
  const isComplete = number.length === SMART_CARD_LENGTH;

  const reportCode = (parameters: object) =>
    logGAEvent(gaEvents.SMARTCARD_ADDITION_OTP, { new_smart_card_number: number, ...parameters });

  async function link() {
    // Repeats the check of the button's state, because `link` can be called in other ways than by
    // a press.
    if (!isComplete || isBusy) return;
    reportNumber(number);
    const event = { new_smart_card_number: number };
    try {
      const { data, message } = await run(() => createSmartCardToken(number));
      logGAEvent(gaEvents.SMART_CARD_DETAILS, { ...event, status: 'success' });
      applyCustomToast(message);
      // A phone number takes precedence over an e-mail address, and the type sent along with it
      // follows the same choice.
      const { token, phoneNumber, email = '' } = data;
      const step: OtpModalProps['step'] = {
        flowType: FLOW_TYPE.SMART_CARD_ADD,
        smartCard: number,
        userName: phoneNumber || email,
        userNameType: phoneNumber ? USERNAME_TYPE.phone : USERNAME_TYPE.email,
        // The refresh isn't awaited: `onLinked` runs at once, possibly before the new
        // subscriptions have arrived.
        onOtpSuccess: () => {
          reportCode({ status: 'success' });
          renewSubscribeDetails();
          onLinked();
        },
        onOtpFailed: ({ message: error_message }) =>
          reportCode({ status: 'failure', error_message }),
      };
      recordGenerateOtp(step, false);
      // The sheet opens only now, because it needs the token as its request id.
      setSheet({ visible: true, requestId: token, step });
    } catch (failure) {
      logGAEvent(gaEvents.SMART_CARD_DETAILS, {
        ...event,
        status: 'failure',
        error_message: failureText(failure),
      });
      // Clears the number only if the backend refused it. After a lost connection the viewer can send it again.
      if (isRefusal(failure)) setNumber('');
      failureToast(failure);
    }
  }

  // Closing the sheet only changes `visible`. The step and the request id stay in the state until
  // the next successful `link` replaces them.
  return {
    number,
    setNumber,
    isComplete,
    isBusy,
    link,
    otpSheet: { ...sheet, onClose: () => setSheet((open) => ({ ...open, visible: false })) },
  };
}
