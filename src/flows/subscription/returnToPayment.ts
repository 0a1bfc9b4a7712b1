import { applyCustomToast } from '#/components';
import { PAYMENT_STATUS } from '#/constants/account';
import { getText } from '#/localisation';
import { navigationRef, openPage } from '#/navigation/navigationRef';
import { routeNames } from '#/navigation/routes';
import { fetchSubscribeDetails } from '#/services/subscriptions';
import { store } from '#/store';
import { selectIsHeld } from './held';
import { openPayment } from './openPayment';
import { checkPayment, isSettled } from './payment';

/**
 * Tells the profile that has just been chosen how its payment ended. One that is under way opens again, unless the
 * viewer knows of it, has what it is for, or wants something else by now.
 */
export async function returnToPayment({ contentId }: { contentId?: string } = {}) {
  const payment = openPayment();
  if (!payment) return;
  const { plan, returnParams } = payment;
  const currentPage = () => navigationRef.getCurrentRoute()?.key;
  const page = currentPage();
  const [record] = await Promise.all([checkPayment(payment), fetchSubscribeDetails()]);
  if (record && isSettled(record)) {
    const isPaid = record.paymentStatus === PAYMENT_STATUS.SUCCESS;
    const notice = isPaid ? 'payment_successful' : 'payment_failed';
    applyCustomToast(getText(notice), plan.packExts?.displayName);
    return;
  }
  // Who has left before the service knew of it hasn't seen that it is under way.
  const isKnown = !!record && payment.isLeft;
  const isWanted = !contentId || contentId === returnParams?.contentId;
  const isHeld = selectIsHeld(plan)(store.getState());
  if (isWanted && !isKnown && !isHeld && currentPage() === page)
    openPage(routeNames.PAYMENT_STATUS);
}
