/*
 * Puts the page at `address` between a header with the plan's name and price and two buttons for a
 * viewer who gets stuck. Nothing here learns how the payment went: the load event is ignored, and
 * the parent only hears `onClose` or `onPayAnotherWay`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  Button,
  formColumn,
  GradientButton,
  GradientHeader,
  GradientWrapper,
  normalize,
} from '#/components';
import { priceOf } from '#/flows/subscription';
import { useText } from '#/localisation';
import { useBack } from '#/platform/focus';
import { WebPage } from '#/platform/pageView';
import { openLink } from '#/platform/system';
import type { PendingProps } from './PaymentPending';
import { texts } from './texts';

/** Embeds the bank's page for a card payment. Many banks forbid that, so a button can open the page in a new window. */
export function HostedPage({
  payment: { plan },
  address,
  onClose,
  onPayAnotherWay,
}: PendingProps & { address: string }) {
  const text = useText();
  // Added below the buttons as padding, which keeps them clear of the system's bar at the bottom
  // edge.
  const { bottom } = useSafeAreaInsets();
  // Gives the back action the same effect as the header's arrow. True is how a React Native back
  // handler says that the press has been dealt with.
  useBack(() => {
    onClose();
    return true;
  });

  return (
    <GradientWrapper>
      <GradientHeader
        title={`${plan.packExts?.displayName} · ${priceOf(plan)}`}
        onBackPress={onClose}
      />
      <WebPage address={address} onLoad={() => {}} />
      <View style={[formColumn, styles.ways, { paddingBottom: bottom }]}>
        <GradientButton text={text('open_bank_page')} onPress={() => openLink(address)} />
        <Button onPress={onPayAnotherWay} style={styles.another}>
          <Text style={texts.plain}>{text('pay_another_way')}</Text>
        </Button>
      </View>
    </GradientWrapper>
  );
}

const styles = StyleSheet.create({
  ways: { paddingTop: normalize(12) },
  another: { minHeight: normalize(48), alignItems: 'center', justifyContent: 'center' },
});
