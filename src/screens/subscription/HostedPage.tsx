import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button, GradientHeader, GradientWrapper, IconButton, normalize } from '#/components';
import { priceOf } from '#/flows/subscription';
import { useText } from '#/localisation';
import { useBack } from '#/platform/focus';
import { WebPage } from '#/platform/pageView';
import { openLink } from '#/platform/system';
import type { PendingProps } from './PaymentPending';
import { texts } from './texts';

/**
 * The page on which a card is charged. It belongs to the bank, and tells the app nothing: the service does. Some
 * banks let no other page show theirs, so it opens in the viewer's browser, too.
 */
export function HostedPage({
  payment: { plan },
  address,
  onClose,
  onPayAnotherWay,
}: PendingProps & { address: string }) {
  const text = useText();
  const { bottom } = useSafeAreaInsets();
  useBack(() => {
    onClose();
    return true;
  });

  return (
    <GradientWrapper>
      <GradientHeader
        title={`${plan.packExts?.displayName ?? plan.name} · ${priceOf(plan)}`}
        onBackPress={onClose}
      >
        <IconButton
          icon="OpenOutside"
          label={text('open_in_browser')}
          onPress={() => openLink(address)}
        />
      </GradientHeader>
      <WebPage address={address} onLoad={() => {}} />
      <View style={{ paddingBottom: bottom }}>
        <Button onPress={onPayAnotherWay} style={styles.another}>
          <Text style={texts.plain}>{text('pay_another_way')}</Text>
        </Button>
      </View>
    </GradientWrapper>
  );
}

const styles = StyleSheet.create({
  another: { minHeight: normalize(48), alignItems: 'center', justifyContent: 'center' },
});
