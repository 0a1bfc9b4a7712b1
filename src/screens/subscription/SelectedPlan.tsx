import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { cleverTapEvents, gaEvents, logGAEvent, recordEvent } from '#/analytics';
import {
  applyCustomToast,
  failureToast,
  GradientButton,
  Loader,
  LoadFailure,
  normalize,
} from '#/components';
import { PAYMENT_TYPE } from '#/constants/account';
import {
  openPayment,
  openWanted,
  priceOf,
  selectIsHeld,
  selectIsHeldByOthers,
  startPayment,
} from '#/flows/subscription';
import { useText } from '#/localisation';
import { openPage } from '#/navigation/navigationRef';
import { useAppNavigation, useRouteParams } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { envConfig } from '#/services/environment';
import { useFetched } from '#/services/fetching/fetched';
import { useOneCall } from '#/services/fetching/oneCall';
import { fetchPaymentOptionsAuthenticated, type PaymentOption } from '#/services/payments';
import { useAppSelector } from '#/store';
import { PaymentMethods } from './PaymentMethods';
import { PlanCard } from './PlanCard';
import { PurchasePage } from './PurchasePage';
import { texts } from './texts';
import { WalletSheet } from './WalletSheet';

/** What is about to be bought, and the ways to pay for it. */
export function SelectedPlan() {
  const text = useText();
  const navigation = useAppNavigation();
  const {
    selectedPlan: plan = {},
    returnParams,
    singlePackOnly,
  } = useRouteParams<'SelectedPlan'>();
  const { answer: options, hasFailed, reload } = useFetched(fetchPaymentOptionsAuthenticated);
  const [method, setMethod] = useState<PaymentOption>();
  const [asksNumber, setAskingNumber] = useState(false);
  const { run, isBusy } = useOneCall();
  const isHeld = useAppSelector(selectIsHeld(plan));
  const isForOthers = useAppSelector(selectIsHeldByOthers(plan));
  const canWatch = isHeld && !isForOthers && !!returnParams;
  const hasChoice = !singlePackOnly && plan.planType !== 'TVOD';

  const reportMethod = (event: string, { name, paymentType }: PaymentOption = {}) =>
    logGAEvent(event, {
      payment_name: name,
      payment_type: paymentType,
      country_code: envConfig.homeDialCode,
      transaction_id: openPayment()?.transactionId ?? '',
    });

  const choose = (option: PaymentOption) => {
    setMethod(option);
    reportMethod(gaEvents.PAYMENT_METHOD, option);
  };

  const close = () => {
    reportMethod(gaEvents.PAYMENT_ABORTED, method);
    navigation.goBack();
  };

  async function pay(accountNumber?: string) {
    const provider = method?.providerCode;
    try {
      const obstacle = await run(() =>
        startPayment({ plan, returnParams, provider, accountNumber }),
      );
      // The number is still good for another try.
      if (obstacle?.reason !== 'payment_impossible') setAskingNumber(false);
      // Who has left the page finds the payment when they come to buy again.
      if (!navigation.isFocused()) return;
      if (obstacle) {
        applyCustomToast(text(obstacle.reason));
        if (obstacle.plan) navigation.setParams({ selectedPlan: obstacle.plan });
      } else {
        openPage(routeNames.PAYMENT_STATUS, { isNew: true });
      }
    } catch (failure) {
      failureToast(failure);
    }
  }

  const proceed = () => {
    // Left half-way: the viewer decides there whether to go on with it.
    if (openPayment()) {
      openPage(routeNames.PAYMENT_STATUS);
      return;
    }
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
        canWatch ? (
          <GradientButton text={text('watch')} onPress={() => openWanted(returnParams)} />
        ) : (
          <GradientButton
            text={isHeld ? text('subscribed') : `${text('proceed')} · ${priceOf(plan)}`}
            loading={isBusy}
            disabled={!method || isBusy || isHeld}
            onPress={proceed}
          />
        )
      }
    >
      <PlanCard
        title={text('plan_selected')}
        plan={plan}
        onChange={hasChoice ? navigation.goBack : undefined}
      />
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
      <WalletSheet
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
