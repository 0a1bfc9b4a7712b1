/*
 * Draws one pack as a radio option with its badge, price, duration and list of features. Which
 * pack is chosen is up to the parent: the card only shows `isChosen` and reports a press.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Button, COLORS, colors, Icon, normalize, PackBadge } from '#/components';
import { durationOf, priceOf } from '#/flows/subscription';
import { useText } from '#/localisation';
import type { PackRecord } from '#/store/types';
import { RadioMark } from './RadioMark';
import { texts } from './texts';

type PackCardProps = { pack: PackRecord; isChosen: boolean; onPress: () => void };

export function PackCard({ pack, isChosen, onPress }: PackCardProps) {
  const text = useText();
  // A pack without `packExts` still gets a card: name and colour are undefined and the feature
  // list is empty. Each feature's text is also its key, so the texts within one pack have to
  // differ.
  const { displayName, colourCode, features = [] } = pack.packExts ?? {};
  return (
    <Button
      role="radio"
      aria-checked={isChosen}
      onPress={onPress}
      style={[styles.card, isChosen && styles.chosen]}
    >
      <View style={styles.line}>
        <PackBadge name={displayName} colour={colourCode} />
        <RadioMark isChosen={isChosen} />
      </View>
      <View style={[styles.line, styles.price]}>
        <Text style={texts.title}>{priceOf(pack)}</Text>
        <Text style={texts.quiet}>{durationOf(pack, text)}</Text>
      </View>
      {features.map((feature) => (
        <View key={feature} style={styles.feature}>
          <Icon name="Check" size={normalize(16)} color={colors.success} />
          <Text style={[texts.quiet, styles.featureText]}>{feature}</Text>
        </View>
      ))}
    </Button>
  );
}

/**
 * The border is 2 wide in either state and merely transparent until the card is chosen, so
 * choosing one doesn't shift its content. `price` comes after `line` in the style array and
 * overrides its `space-between`, which keeps price and duration side by side at the start.
 */
const styles = StyleSheet.create({
  card: {
    gap: normalize(8),
    padding: normalize(16),
    borderWidth: 2,
    borderColor: colors.transparent,
    borderRadius: normalize(12),
    backgroundColor: colors.surfaceLow,
  },
  chosen: { borderColor: COLORS.COLOR_1BD8FD, backgroundColor: colors.surface },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: normalize(12),
  },
  price: { justifyContent: 'flex-start', alignItems: 'baseline', gap: normalize(8) },
  feature: { flexDirection: 'row', alignItems: 'center', gap: normalize(8) },
  featureText: { flex: 1 },
});
