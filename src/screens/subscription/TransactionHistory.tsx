/*
 * Shows the viewer's past payments as a scrolling list of cards. The page has one fetch behind it,
 * and its state decides between the list, a failure note with a retry and a loader. Each record is
 * spread into the props of a card, which turns its raw fields into translated, formatted text.
 * Nothing is stored beyond the fetched answer, so the cards only depend on their own record.
 */
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  colors,
  EmptyNote,
  GradientHeader,
  GradientWrapper,
  Loader,
  LoadFailure,
  listColumn,
  normalize,
} from '#/components';
import { useText } from '#/localisation';
import { useFetched } from '#/services/fetching/fetched';
import { fetchAllPayments } from '#/services/payments';
import type { PaymentHistoryRecord } from '#/services/readers/payments';
import { formatAmount } from '#/utils/amount';
import { formatDay } from '#/utils/dates';
import { texts } from './texts';

export function TransactionHistory() {
  const text = useText();
  const { bottom } = useSafeAreaInsets();
  // The answer is checked before the failure, so payments that are present stay visible even if
  // `hasFailed` is set. An empty array is truthy too and reaches the list, which then shows its
  // empty note instead of the loader.
  const { answer: payments, hasFailed, reload } = useFetched(fetchAllPayments);
  return (
    <GradientWrapper>
      <GradientHeader title={text('transaction_History')} />
      {payments ? (
        <FlatList
          // Contains no buttons, so only the list itself can take the focus for the arrow keys to scroll it.
          tabIndex={0}
          data={payments}
          keyExtractor={({ id, transactionId }) => `${id ?? transactionId}`}
          renderItem={({ item }) => <Payment {...item} />}
          contentContainerStyle={[styles.list, { paddingBottom: bottom + normalize(24) }]}
          ListEmptyComponent={<EmptyNote icon="Receipt" text={text('No_Transaction_To_Display')} />}
        />
      ) : hasFailed ? (
        <LoadFailure isWholePage onRetry={reload} />
      ) : (
        <Loader overlay={false} />
      )}
    </GradientWrapper>
  );
}

/**
 * Keyed by the raw status, not by its translation. Any other status gives undefined, and the value
 * then keeps the colour of `texts.plain`.
 */
const colours: Record<string, string | undefined> = {
  SUCCESS: colors.success,
  PENDING: colors.warning,
  FAILED: colors.dangerText,
};

function Payment({
  name,
  currency,
  amount,
  paymentDate,
  paymentType,
  payment_sub_type,
  status = '',
  transactionId,
}: PaymentHistoryRecord) {
  const text = useText();
  // Each entry is a label, a value and an optional colour. The label also serves as the React key,
  // so the four labels must differ in every language. Without a sub type, `filter(Boolean)` leaves
  // one part and no dangling " - ".
  const fields = [
    [text('date'), formatDay(paymentDate)],
    [text('payment_Mode'), [text(paymentType), payment_sub_type].filter(Boolean).join(' - ')],
    [text('payment_Status'), text(status), colours[status]],
    [text('transaction_ID'), transactionId],
  ];
  return (
    <View style={styles.card}>
      <View style={styles.line}>
        <Text numberOfLines={1} style={[texts.strong, styles.name]}>
          {name}
        </Text>
        <Text style={texts.strong}>{formatAmount(amount, currency)}</Text>
      </View>
      <View style={styles.fields}>
        {fields.map(([label, value, color]) => (
          <View key={label} style={styles.field}>
            <Text style={texts.quiet}>{label}</Text>
            <Text numberOfLines={2} style={[texts.plain, !!color && { color }]}>
              {value}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  list: {
    ...listColumn,
    gap: normalize(12),
    padding: normalize(16),
  },
  card: {
    gap: normalize(12),
    padding: normalize(16),
    borderRadius: normalize(12),
    backgroundColor: colors.surfaceLow,
  },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: normalize(12) },
  name: { flexShrink: 1 },
  fields: { flexDirection: 'row', flexWrap: 'wrap', rowGap: normalize(8) },
  field: { width: '50%', paddingRight: normalize(8) },
});
