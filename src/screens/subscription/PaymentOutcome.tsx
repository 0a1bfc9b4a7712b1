import { StyleSheet, Text, View } from 'react-native';
import { colors, GradientButton, Icon, type IconName, normalize } from '#/components';
import { useAnnouncedHeading } from '#/components/headers/useAnnouncedHeading';
import { PAYMENT_STATUS } from '#/constants/account';
import { linkAdvice, selectIsHeldByOthers } from '#/flows/subscription';
import { useText } from '#/localisation';
import { useBack } from '#/platform/focus';
import { useOneCall } from '#/services/fetching/oneCall';
import type { PaymentStatusRecord } from '#/services/readers/payments';
import { useAppSelector } from '#/store';
import { selectCurrentProfile } from '#/store/selectors';
import type { PackRecord } from '#/store/types';
import { formatAmount } from '#/utils/amount';
import { formatDay, formatTimestamp } from '#/utils/dates';
import { PlanCard } from './PlanCard';
import { PurchasePage } from './PurchasePage';
import { texts } from './texts';

interface Look {
  icon: IconName;
  colour: string;
  title: string;
  explanation?: string;
  button: string;
  /** The labels are text keys. Rows without a value are not shown. */
  rows: (record: PaymentStatusRecord) => [label: string, value?: string | number][];
}

/** Dates that don't start with the year remain as they are, because their day and month can't be told apart. */
const formatBillingDate = (date = '') => (/^\d{4}-/.test(date) && formatDay(date)) || date;

const looks: Record<string, Look | undefined> = {
  [PAYMENT_STATUS.SUCCESS]: {
    icon: 'Check',
    colour: colors.success,
    title: 'payment_successful',
    button: 'access_ott',
    rows: (record) => [
      ['transaction_Id', record.transactionId],
      ['payment_date_time', formatTimestamp(record.paymentDate)],
      ['plan_name', record.planName],
      ['subscription_duration', record.subscriptionDuration],
      ['next_billing_date', formatBillingDate(record.nextBillingDate)],
    ],
  },
  [PAYMENT_STATUS.FAILED]: {
    icon: 'Close',
    colour: colors.danger,
    title: 'payment_failed',
    button: 'retry_payment',
    rows: (record) => [
      ['transaction_Id', record.transactionId],
      ['payment_date_time', formatTimestamp(record.paymentDate)],
      ['attempted_amount', formatAmount(record.amount, record.currency)],
    ],
  },
};

/** Shown when the backend knows of no payment. */
const neverBegun: Look = {
  icon: 'Alert',
  colour: colors.warning,
  title: 'nothing_was_paid',
  explanation: 'payment_not_begun',
  button: 'retry_payment',
  rows: () => [],
};

const paidElsewhere: Look = {
  icon: 'Check',
  colour: colors.success,
  title: 'subscribed',
  explanation: 'paid_elsewhere',
  button: 'access_ott',
  rows: () => [],
};

type PaymentOutcomeProps = {
  /** Undefined if another payment has made this one needless, for instance on another device. */
  record?: PaymentStatusRecord;
  plan: PackRecord;
  onWatch: () => Promise<void> | void;
  onRetry: () => void;
  /** Closes the page after a successful payment, without playing what the pack was bought for. */
  onLeave: () => void;
};

export function PaymentOutcome({ record, plan, onWatch, onRetry, onLeave }: PaymentOutcomeProps) {
  const text = useText();
  const { icon, colour, title, explanation, button, rows } = record
    ? (looks[record.paymentStatus ?? ''] ?? neverBegun)
    : paidElsewhere;
  const isPaid = !record || record.paymentStatus === PAYMENT_STATUS.SUCCESS;
  // The charged amount, which may differ from the price of the offer.
  const { amount: price = plan.price, currency = plan.currency } = record ?? {};
  // Another profile may have bought the same pack at the same time. Then the current profile can't use it.
  const isForOthers = useAppSelector(selectIsHeldByOthers(plan)) && isPaid;
  const profile = useAppSelector(selectCurrentProfile);
  const reason = isForOthers ? linkAdvice(text, profile) : explanation && text(explanation);
  const close = isPaid ? onLeave : onRetry;
  const goOn = isPaid && !isForOthers ? onWatch : close;
  const { run, isBusy } = useOneCall();
  const heading = text(title);
  // This view takes the place of the pending payment, which has the focus and the title of the page.
  useAnnouncedHeading(heading);
  // Without this, "back" would return to the checkout page, which asks for the payment again.
  useBack(() => {
    close();
    return true;
  });
  return (
    <PurchasePage
      onClose={close}
      footer={
        <GradientButton
          text={text(button)}
          loading={isBusy}
          onPress={() => run(async () => goOn())}
        />
      }
    >
      <View role="status" aria-live="polite" style={styles.state}>
        <View style={[styles.mark, { borderColor: colour }]}>
          <Icon name={icon} size={normalize(36)} color={colour} strokeWidth={2.5} />
        </View>
        <Text role="heading" style={texts.title}>
          {heading}
        </Text>
        {!!reason && <Text style={[texts.quiet, styles.centred]}>{reason}</Text>}
      </View>
      <PlanCard plan={{ ...plan, price, currency }} />
      <View>
        {rows(record ?? {})
          .filter(([, value]) => !!value)
          .map(([label, value]) => (
            <View key={label} style={styles.row}>
              <Text style={texts.quiet}>{text(label)}</Text>
              <Text style={[texts.plain, styles.value]}>{value}</Text>
            </View>
          ))}
      </View>
    </PurchasePage>
  );
}

const MARK = normalize(72);

const styles = StyleSheet.create({
  state: { alignItems: 'center', gap: normalize(12), paddingVertical: normalize(16) },
  mark: {
    width: MARK,
    height: MARK,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderRadius: MARK / 2,
  },
  centred: { textAlign: 'center' },
  row: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    gap: normalize(16),
    paddingVertical: normalize(10),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.lineStrong,
  },
  value: { flexShrink: 1, textAlign: 'right' },
});
