/*
 * Lists a fixed set of payments under one heading, each with a crown in the colour of its plan.
 * The rows come straight from `samples`, so nothing is fetched and there is no loading or empty
 * state.
 */
import { StyleSheet, Text, View } from 'react-native';
import {
  COLORS,
  Icon,
  IconButton,
  normalize,
  RowGroup,
  ScrollPage,
  typography,
} from '#/components';
import { RowLine } from '#/components/rows/RowLine';
import { useText } from '#/localisation';

/**
 * `date` is also the React key of a row, so two entries must not share one. Each `type` needs an
 * entry in `crownColours`, where the compiler doesn't report a missing name.
 */
const samples = [
  { type: 'Platinium', date: '04 January 2024 | 10:15', amount: '$ 30' },
  { type: 'Gold', date: '04 December 2023 | 09:40', amount: '$ 20' },
  { type: 'Gold', date: '04 November 2023 | 18:05', amount: '$ 20' },
  { type: 'Silver', date: '04 October 2023 | 12:30', amount: '$ 10' },
  { type: 'Silver', date: '04 September 2023 | 07:55', amount: '$ 10' },
  { type: 'Platinium', date: '04 August 2023 | 21:20', amount: '$ 30' },
];

const crownColours: Record<string, string> = {
  Silver: COLORS.COLOR_8FA6B2,
  Gold: '#F2AA03',
  Platinium: '#34B5D0',
};

/** Shows sample payments. `TransactionHistory` shows the viewer's real payments. */
export function BillingHistory() {
  const text = useText();
  // When the lookup gives back the key `OTHER` itself, the heading becomes "OTHER PAYMENTS". Other
  // results are shown as they are.
  const heading = text('OTHER');
  return (
    <ScrollPage title="Billing History">
      <RowGroup title={heading === 'OTHER' ? 'OTHER PAYMENTS' : heading}>
        {samples.map(({ type, date, amount }) => (
          <RowLine
            key={date}
            icon={
              <View style={[styles.crown, { backgroundColor: crownColours[type] }]}>
                <Icon name="Crown" size={normalize(20)} />
              </View>
            }
            label={type}
            value={date}
          >
            <Text style={styles.amount}>{amount}</Text>
            <IconButton icon="Help" label={`${type}, ${date}`} size={normalize(20)} />
          </RowLine>
        ))}
      </RowGroup>
    </ScrollPage>
  );
}

const styles = StyleSheet.create({
  crown: { padding: normalize(8), borderRadius: normalize(8) },
  amount: typography.strong,
});
