import { applyCustomToast } from '#/components';
import { PAYMENT_STATUS } from '#/constants/account';
import { getText } from '#/localisation';
import { navigationRef, openPage } from '#/navigation/navigationRef';
import { routeNames } from '#/navigation/routes';
import { checkOrder, isSettled } from './payment';
import { pendingOrder } from './pendingOrder';

/**
 * Shows the outcome of the profile's last payment. If the payment is still pending, opens its page again, unless the
 * viewer has left that page before, has the pack by now, or wants to watch something else.
 */
export async function returnToPayment({ contentId }: { contentId?: string } = {}) {
  const payment = pendingOrder();
  if (!payment) return;
  const { plan, returnParams } = payment;
  const currentPage = () => navigationRef.getCurrentRoute()?.key;
  const page = currentPage();
  const { record, isPaidElsewhere } = await checkOrder(payment);
  if (record && isSettled(record)) {
    const isPaid = record.paymentStatus === PAYMENT_STATUS.SUCCESS;
    const notice = isPaid ? 'payment_successful' : 'payment_failed';
    applyCustomToast(getText(notice), plan.packExts?.displayName);
    return;
  }
  // Without a `record`, it isn't known whether there is a payment. The page then opens to find that out, even if the
  // viewer has left it before.
  const staysClosed = !!record && payment.isLeft;
  const isWanted = !contentId || contentId === returnParams?.contentId;
  if (isWanted && !staysClosed && !isPaidElsewhere && currentPage() === page)
    openPage(routeNames.PAYMENT_STATUS);
}
