/*
 * Offers two ways to get access: adding a smart card, or choosing a pack. Both buttons report
 * through `onOpenSubscription` and differ in `addsSmartCard`, while `isUpgrade` merely changes the
 * label of the second one.
 */
import { StyleSheet, Text, View } from 'react-native';
import { colors, normalize, quietFace, RoundButton, Sheet, typography } from '#/components';
import { useText } from '#/localisation';

interface SubscribeModalProps {
  visible: boolean;
  /** The viewer has a pack, but needs a better one. */
  isUpgrade?: boolean;
  /**
   * Serves both the sheet's own closing and its cross. Neither button calls it, so whoever owns
   * `visible` has to hide the sheet after a choice.
   */
  onClose: () => void;
  onOpenSubscription: (choice: { addsSmartCard: boolean }) => void;
}

/** Opens when the viewer's packs don't include what they want to watch. */
export function SubscribeModal({
  visible,
  isUpgrade = false,
  onClose,
  onOpenSubscription,
}: SubscribeModalProps) {
  const text = useText();
  return (
    <Sheet
      visible={visible}
      title={text('existing_subscriber')}
      onClose={onClose}
      onCross={onClose}
    >
      <Text style={styles.text}>{text('enter_smartCard')}</Text>
      <RoundButton
        text={text('add_smartCard')}
        colors={quietFace}
        onPress={() => onOpenSubscription({ addsSmartCard: true })}
      />
      <View style={styles.separator}>
        <View style={styles.line} />
        <Text style={styles.or}>{text('or')}</Text>
        <View style={styles.line} />
      </View>
      <Text style={styles.text}>{text('subscribe_package_of_choice')}</Text>
      <RoundButton
        text={text(isUpgrade ? 'upgrade_package' : 'subscribe_package')}
        onPress={() => onOpenSubscription({ addsSmartCard: false })}
      />
    </Sheet>
  );
}

/**
 * Both lines have `flex: 1`, so they share the width that the word between them leaves and keep it
 * centred in any language.
 */
const styles = StyleSheet.create({
  text: {
    ...typography.body,
    textAlign: 'center',
  },
  separator: { flexDirection: 'row', alignItems: 'center', gap: normalize(12) },
  line: { flex: 1, height: 1, backgroundColor: colors.surfaceHigh },
  or: typography.strong,
});
