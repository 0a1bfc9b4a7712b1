import { useEffect, useState } from 'react';
import {
  openWanted,
  type PendingOrder,
  pendingOrder,
  watchPaidElsewhere,
} from '#/flows/subscription';
import { ResetStack } from '#/navigation/navigationRef';
import { type AppNavigation, useAppNavigation } from '#/navigation/params';
import { type RouteName, routeNames } from '#/navigation/routes';
import { HostedPage } from './HostedPage';
import { PaymentOutcome } from './PaymentOutcome';
import { PaymentPending } from './PaymentPending';
import { usePaymentOutcome } from './usePaymentOutcome';

/** Goes back to the first of `targets` in the stack. If none is left after a reload, opens the checkout page. */
function goBackTo(targets: RouteName[], navigation: AppNavigation, payment: PendingOrder) {
  const { routes, index } = navigation.getState();
  const names = routes.slice(0, index).map(({ name }) => name);
  const position = targets.map((name) => names.lastIndexOf(name)).find((found) => found >= 0);
  if (position !== undefined) {
    navigation.pop(index - position);
  } else {
    const { plan: selectedPlan, returnParams } = payment;
    const params = { selectedPlan, returnParams, singlePackOnly: true };
    navigation.replace(routeNames.SELECTED_PLAN, params);
  }
}

/** Shows the bank's page first (only for card payments), then the pending payment, then its outcome. */
export function PaymentStatus() {
  const navigation = useAppNavigation();
  const [showsBank, setShowingBank] = useState(() => !!pendingOrder()?.redirectUrl);
  const { payment, outcome, isPaidElsewhere, isOverdue, askAgain } = usePaymentOutcome(showsBank);

  // A browser's "back" can reopen this page after the payment was settled. The home page opens instead.
  useEffect(() => {
    if (!payment) ResetStack(routeNames.HOME_SCREEN);
  }, [payment]);
  if (!payment) return null;

  if (outcome || isPaidElsewhere) {
    const watch = outcome ? openWanted : watchPaidElsewhere;
    return (
      <PaymentOutcome
        record={outcome}
        plan={payment.plan}
        onWatch={() => watch(payment.returnParams)}
        onLeave={() => openWanted()}
        onRetry={() =>
          goBackTo([routeNames.NEW_SUBSCRIPTION, routeNames.SELECTED_PLAN], navigation, payment)
        }
      />
    );
  }
  const pending = {
    payment,
    onClose: navigation.goBack,
    onPayAnotherWay: () => goBackTo([routeNames.SELECTED_PLAN], navigation, payment),
  };
  if (showsBank && payment.redirectUrl) {
    return (
      <HostedPage
        {...pending}
        address={payment.redirectUrl}
        onClose={() => setShowingBank(false)}
      />
    );
  }
  return (
    <PaymentPending
      {...pending}
      isOverdue={isOverdue}
      onAskAgain={askAgain}
      onOpenBank={payment.redirectUrl ? () => setShowingBank(true) : undefined}
    />
  );
}
