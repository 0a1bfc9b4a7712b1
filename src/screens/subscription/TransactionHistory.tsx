import { useEffect, useState } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  colors,
  GradientHeader,
  GradientWrapper,
  Loader,
  LoadFailure,
  listColumn,
  normalize,
  useNearEnd,
} from '#/components';
import { useText } from '#/localisation';
import { createPager } from '#/services/fetching/pager';
import { fetchTransactionHistory } from '#/services/payments';
import type { PaymentHistoryRecord } from '#/services/records/payments';
import { formatAmount } from '#/utils/amount';
import { formatDay } from '#/utils/dates';
import { texts } from './texts';

const PAGE = 5;

/** The backend doesn't send the total. 0 tells the pager to load pages until it gets an empty page. */
const fetchPage = async (offset: number, limit: number) => ({
  items: await fetchTransactionHistory({ offset, limit }),
  total: 0,
});

export function TransactionHistory() {
  const text = useText();
  const { bottom } = useSafeAreaInsets();
  const [pager] = useState(() => createPager<PaymentHistoryRecord>(fetchPage, { limit: PAGE }));
  const { items, loading, failure, settled } = pager.useValue();
  useEffect(() => {
    pager.refresh();
  }, [pager]);
  const { onViewableItemsChanged } = useNearEnd(items.length, failure ? undefined : pager.loadMore);

  const list = !settled ? (
    <Loader overlay={false} />
  ) : (
    <FlatList
      // Contains no buttons, so only the list itself can take the focus for the arrow keys to scroll it.
      tabIndex={0}
      data={items}
      keyExtractor={({ id, transactionId }) => `${id ?? transactionId}`}
      renderItem={({ item }) => <Payment {...item} />}
      initialNumToRender={PAGE}
      onViewableItemsChanged={onViewableItemsChanged}
      contentContainerStyle={[styles.list, { paddingBottom: bottom + normalize(24) }]}
      ListFooterComponent={
        <View style={styles.footer}>
          {loading ? (
            <ActivityIndicator color={colors.text} />
          ) : failure ? (
            <LoadFailure onRetry={items.length > 0 ? pager.loadMore : pager.refresh} />
          ) : (
            items.length === 0 && (
              <Text style={texts.quiet}>{text('No_Transaction_To_Display')}</Text>
            )
          )}
        </View>
      }
    />
  );

  return (
    <GradientWrapper>
      <GradientHeader title={text('transaction_History')} />
      {list}
    </GradientWrapper>
  );
}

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
  footer: { minHeight: normalize(48), alignItems: 'center', justifyContent: 'center' },
});
