/*
 * Runs the checkout for one pack: the viewer picks a payment method, `proceed` asks for a wallet
 * number if needed, and `pay` starts the payment. `startPayment` either begins it, and the status
 * page opens, or returns an obstacle, which leads to a dialog or a toast. The dialogs can call
 * `pay` again with `isDecided` set. The pack comes from the route parameters, so replacing those
 * changes the whole page.
 */
import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { cleverTapEvents, gaEvents, logGAEvent, recordEvent } from '#/analytics';
import {
  applyCustomToast,
  CommonModal,
  failureToast,
  GradientButton,
  Loader,
  LoadFailure,
  normalize,
} from '#/components';
import { PAYMENT_TYPE, planType } from '#/constants/account';
import {
  keepOrder,
  LinkHint,
  type Obstacle,
  pendingOrder,
  priceOf,
  selectIsHeld,
  startPayment,
} from '#/flows/subscription';
import { getText, useText } from '#/localisation';
import { openPage } from '#/navigation/navigationRef';
import { useAppNavigation, useRouteParams } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { envConfig } from '#/services/environment';
import { useFetched } from '#/services/fetching/fetched';
import { useOneCall } from '#/services/fetching/oneCall';
import { fetchPaymentOptionsAuthenticated } from '#/services/payments';
import type { PaymentOption } from '#/services/readers/payments';
import { useAppSelector } from '#/store';
import type { SubscriptionRecord } from '#/store/types';
import { formatDay, formatTimestamp } from '#/utils/dates';
import { PaymentMethods } from './PaymentMethods';
import { PlanCard } from './PlanCard';
import { PurchasePage } from './PurchasePage';
import { texts } from './texts';
import { WalletNumberSheet } from './WalletNumberSheet';
import { WatchOrBuy } from './WatchOrBuy';

/** Asks whether to pay although the profile has the same pack already, for instance for a year. */
function askAboutHeld({ pack, endDate }: SubscriptionRecord, payNow: () => void) {
  CommonModal.show({
    title: 'subscribed',
    description: getText('pay_for_both', {
      pack: pack?.packExts?.displayName ?? '',
      day: formatDay(endDate) ?? '-',
    }),
    confirmButtonText: 'pay_now',
    // The dialog is hidden before `pay` runs again, because the new attempt can end in a page or a
    // dialog of its own.
    onPressConfirm: () => {
      CommonModal.hide();
      payNow();
    },
    closeButtonText: 'cancel',
  });
}

/** Asks whether to pay although another payment for the same pack is pending, or to wait for that payment. */
function askAboutOther({ reason, other, begunAt }: Obstacle, payNow: () => void) {
  const moment = formatTimestamp(begunAt);
  CommonModal.show({
    title: reason,
    description: [moment && getText('payment_begun', { time: moment }), getText('may_pay_twice')]
      .filter(Boolean)
      .join(' '),
    confirmButtonText: 'pay_now',
    onPressConfirm: () => {
      CommonModal.hide();
      payNow();
    },
    closeButtonText: 'keep_waiting',
    // `PaymentStatus` reads the pending order in its first render and goes to the home screen
    // without one, so the other order is handed over before the page opens.
    onPressClose: () => {
      CommonModal.hide();
      keepOrder(other);
      openPage(routeNames.PAYMENT_STATUS);
    },
  });
}

/** The checkout page. */
export function SelectedPlan() {
  const text = useText();
  const navigation = useAppNavigation();
  const {
    selectedPlan: plan = {},
    returnParams,
    singlePackOnly,
  } = useRouteParams<'SelectedPlan'>();
  // `options` is undefined until the answer arrives, which shows the loader. An empty list counts
  // as an answer: the loader goes, and the proceed button stays disabled for want of a method.
  const { answer: options, hasFailed, reload } = useFetched(fetchPaymentOptionsAuthenticated);
  const [method, setMethod] = useState<PaymentOption>();
  const [asksNumber, setAskingNumber] = useState(false);
  const { run, isBusy } = useOneCall();
  // Kept so that closing this page after a return from the status page reports which payment was
  // left. It is a ref because nothing drawn depends on it.
  const lastId = useRef<string>(undefined);
  const isHeld = useAppSelector(selectIsHeld(plan));
  // The change button goes back one page, which makes sense only if that page offers packs.
  // `PaymentStatus` sets `singlePackOnly` when it has to open the checkout in place of itself.
  const hasChoice = !singlePackOnly && plan.planType !== planType.TVOD;

  // The defaults allow a call before any method is chosen, as `close` makes when the viewer gives
  // up at once.
  const reportMethod = (
    event: string,
    { name, paymentType }: PaymentOption = {},
    transaction_id = '',
  ) =>
    logGAEvent(event, {
      payment_name: name,
      payment_type: paymentType,
      country_code: envConfig.homeDialCode,
      transaction_id,
    });

  const choose = (option: PaymentOption) => {
    setMethod(option);
    reportMethod(gaEvents.PAYMENT_METHOD, option);
  };

  const close = () => {
    reportMethod(gaEvents.PAYMENT_ABORTED, method, lastId.current);
    navigation.goBack();
  };

  // Methods other than a wallet pass no number. A confirmed dialog repeats the call with the
  // values of the first attempt: `pay('123')` that meets a held pack becomes `pay('123', true)`,
  // with the same plan and method, since the closure keeps them.
  async function pay(accountNumber?: string, isDecided = false) {
    const order = { plan, returnParams, provider: method?.providerCode, accountNumber, isDecided };
    try {
      const obstacle = await run(() => startPayment(order));
      // `WalletNumberSheet` stays open after a failed attempt, so that the viewer can try again with the same number.
      if (obstacle?.reason !== 'payment_impossible') setAskingNumber(false);
      // If the viewer has left this page, no other page opens. The app shows the payment's outcome at its next start.
      if (!navigation.isFocused()) return;
      // No obstacle means that the payment has begun. `held` is tested before `other`, so if both
      // are set, the viewer is asked about the pack they already have.
      if (!obstacle) {
        lastId.current = pendingOrder()?.transactionId;
        openPage(routeNames.PAYMENT_STATUS);
      } else if (obstacle.held) {
        askAboutHeld(obstacle.held, () => pay(accountNumber, true));
      } else if (obstacle.other) {
        askAboutOther(obstacle, () => pay(accountNumber, true));
      } else {
        applyCustomToast(text(obstacle.reason));
        // The page redraws with the obstacle's plan, including the price on the button, and the
        // next attempt orders that one.
        if (obstacle.plan) navigation.setParams({ selectedPlan: obstacle.plan });
      }
    } catch (failure) {
      failureToast(failure);
    }
  }

  const proceed = () => {
    // A wallet needs the viewer's number first. The sheet passes it to `pay` through `onPay`, so
    // the payment starts from there.
    if (method?.paymentType === PAYMENT_TYPE.WALLET) {
      setAskingNumber(true);
      return;
    }
    recordEvent(cleverTapEvents.PAYMENT_METHOD, {
      payment_type: method?.paymentType,
      provider_code: method?.providerCode,
      payment_method: method?.name,
    });
    pay();
  };

  return (
    <PurchasePage
      onClose={close}
      footer={
        <WatchOrBuy wanted={returnParams}>
          <GradientButton
            text={isHeld ? text('subscribed') : `${text('proceed')} · ${priceOf(plan)}`}
            loading={isBusy}
            disabled={!method || isBusy || isHeld}
            onPress={proceed}
          />
        </WatchOrBuy>
      }
    >
      <PlanCard
        title={text('plan_selected')}
        plan={plan}
        onChange={hasChoice ? navigation.goBack : undefined}
      />
      <LinkHint pack={plan} wanted={returnParams} />
      <View style={styles.heading}>
        <Text role="heading" style={texts.strong}>
          {text('choose_payment')}
        </Text>
        <Text style={texts.quiet}>{text('finalize_subscription')}</Text>
      </View>
      {hasFailed ? (
        <LoadFailure onRetry={reload} />
      ) : options ? (
        <PaymentMethods options={options} chosen={method} onChoose={choose} />
      ) : (
        <Loader overlay={false} />
      )}
      <WalletNumberSheet
        visible={asksNumber}
        plan={plan}
        isBusy={isBusy}
        onClose={() => setAskingNumber(false)}
        onPay={pay}
      />
    </PurchasePage>
  );
}

const styles = StyleSheet.create({ heading: { gap: normalize(4) } });
