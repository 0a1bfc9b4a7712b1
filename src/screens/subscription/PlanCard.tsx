/*
 * Draws the summary of one pack: its badge, price, duration, channel count and included channels.
 * The checkout, pending and outcome pages share it, but only the checkout page passes a title and,
 * if there are other packs to choose from, `onChange`. Facts that the pack lacks are left out
 * rather than shown empty.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Button, COLORS, colors, normalize, PackBadge } from '#/components';
import { durationOf, priceOf } from '#/flows/subscription';
import { useText } from '#/localisation';
import type { PackRecord } from '#/store/types';
import { IncludedChannels } from './IncludedChannels';
import { texts } from './texts';

type PlanCardProps = {
  title?: string;
  /**
   * Need not be the stored pack: `PaymentOutcome` passes a copy with the charged price and
   * currency. The card must therefore take the price from this prop and not look the pack up by
   * its id.
   */
  plan: PackRecord;
  /** Goes back to the choice of packs. */
  onChange?: () => void;
};

export function PlanCard({ title, plan, onChange }: PlanCardProps) {
  const text = useText();
  // The default lets the length check below work for packs without a channel list. `channelCount`
  // is a field of its own and isn't derived from that list.
  const { packExts, channelCount, aggregateChannels = [] } = plan;
  const duration = durationOf(plan, text);
  // The conditions use `!!` because React renders a bare 0, and React Native fails on text outside
  // `Text`. A `channelCount` of 0 thus hides its block instead of breaking the card.
  return (
    <View style={styles.block}>
      {!!title && (
        <Text role="heading" style={texts.title}>
          {title}
        </Text>
      )}
      <View style={styles.card}>
        <View style={styles.line}>
          <PackBadge name={packExts?.displayName} colour={packExts?.colourCode} />
          {onChange && (
            <Button onPress={onChange} style={styles.change}>
              <Text style={texts.plain}>{text('change')}</Text>
            </Button>
          )}
        </View>
        <View style={[styles.line, styles.facts]}>
          <Text style={texts.title}>{priceOf(plan)}</Text>
          {!!duration && (
            <View style={styles.fact}>
              <Text style={texts.quiet}>{text('validity')}</Text>
              <Text style={texts.strong}>{duration}</Text>
            </View>
          )}
          {!!channelCount && (
            <View style={styles.fact}>
              <Text style={texts.quiet}>{text('channel_Includes')}</Text>
              <Text style={texts.strong}>
                {text('counted_unit', {
                  count: channelCount,
                  unit: text('subscription_includes_text'),
                })}
              </Text>
            </View>
          )}
        </View>
        {aggregateChannels.length > 0 && (
          <IncludedChannels channels={aggregateChannels} shown={4} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: normalize(12) },
  card: {
    gap: normalize(12),
    padding: normalize(16),
    borderRadius: normalize(12),
    backgroundColor: colors.surfaceLow,
  },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: normalize(12),
  },
  /** Large letters don't fit into one line. */
  facts: { flexWrap: 'wrap' },
  fact: { alignItems: 'flex-end' },
  change: {
    minHeight: normalize(36),
    justifyContent: 'center',
    paddingHorizontal: normalize(16),
    borderWidth: 1,
    borderColor: COLORS.COLOR_FFFFFF66,
    borderRadius: normalize(18),
  },
});
