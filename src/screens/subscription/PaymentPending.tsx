/*
 * Draws the wait for a payment that isn't decided yet, and the ways out of it. It neither polls
 * nor keeps state: `PaymentStatus` passes in the order, the overdue flag and the callbacks. Once
 * `isOverdue` is set, the spinner and the bank button give way to a button that asks again.
 */
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { colors, GradientButton, Icon, normalize, quietFace } from '#/components';
import { type PendingOrder, priceOf } from '#/flows/subscription';
import { useText } from '#/localisation';
import { formatAmount } from '#/utils/amount';
import { PlanCard } from './PlanCard';
import { PurchasePage } from './PurchasePage';
import { texts } from './texts';

export interface PendingProps {
  payment: PendingOrder;
  /** Leaves the page while the payment goes on. The app reports the outcome at its next start. */
  onClose: () => void;
  /**
   * `PaymentStatus` answers this by going back to the checkout page, where another method can be
   * chosen.
   */
  onPayAnotherWay: () => void;
}

type PaymentPendingProps = PendingProps & {
  /** The payment wasn't decided within the time limit, so the app has stopped polling. */
  isOverdue: boolean;
  onAskAgain: () => void;
  /** Opens the bank's page. Missing for payments that are confirmed on the phone. */
  onOpenBank?: () => void;
};

export function PaymentPending({
  payment: { plan, transactionId, isAtBank },
  onClose,
  onPayAnotherWay,
  isOverdue,
  onAskAgain,
  onOpenBank,
}: PaymentPendingProps) {
  const text = useText();
  // A payment without a transaction id gets the same unclear wording as an overdue one, but keeps
  // the spinner, which depends on `isOverdue` alone.
  const isKnown = !!transactionId && !isOverdue;
  // Matters only if `isKnown`. It separates payments to be finished on the bank's page from those
  // confirmed on the phone.
  const known = isAtBank ? 'payment_unfinished' : 'confirmation_message';
  const explanation = text(isKnown ? known : 'payment_unclear', {
    amount: formatAmount(plan.price),
    currency: plan.currency ?? '',
  });
  // The button for paying another way remains in both states, so the viewer isn't stuck with an
  // undecided payment. The other two exclude each other through `isOverdue`.
  return (
    <PurchasePage
      onClose={onClose}
      footer={
        <>
          {isOverdue && <GradientButton text={text('check_again')} onPress={onAskAgain} />}
          {onOpenBank && !isOverdue && (
            <GradientButton text={`${text('proceed')} · ${priceOf(plan)}`} onPress={onOpenBank} />
          )}
          <GradientButton
            text={text('pay_another_way')}
            colors={quietFace}
            onPress={onPayAnotherWay}
          />
        </>
      }
    >
      <View role="status" style={styles.state}>
        <Icon name="Clock" size={normalize(64)} color={colors.warning} />
        <Text role="heading" style={texts.title}>
          {text(isKnown ? 'payment_pending' : 'still_checking')}
        </Text>
        <Text style={[texts.quiet, styles.centred]}>{explanation}</Text>
        {!isOverdue && (
          <View style={styles.wait}>
            <ActivityIndicator color={colors.text} />
            <Text style={texts.plain}>{text('please_wait')}</Text>
          </View>
        )}
      </View>
      <PlanCard plan={plan} />
    </PurchasePage>
  );
}

const styles = StyleSheet.create({
  state: { alignItems: 'center', gap: normalize(12), paddingVertical: normalize(24) },
  centred: { textAlign: 'center' },
  wait: { flexDirection: 'row', alignItems: 'center', gap: normalize(10) },
});
