/*
 * Lets the viewer pick a duration unit and then one of the packs that have it. `usePackChoice`
 * holds the state, and its whole result is passed to `PackChoice`, which only draws it and calls
 * back. The chosen pack itself isn't stored: it is looked up by id among the shown packs on each
 * render, so it follows the current list. `SubscribeButton` stands apart from the list and takes
 * its pack as a prop.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Chip, GradientButton, normalize } from '#/components';
import { DURATION_UNIT_MAPPER } from '#/constants/account';
import { LinkHint, reportPack, selectIsHeld } from '#/flows/subscription';
import { useText } from '#/localisation';
import type { WantedTitle } from '#/navigation/params';
import { useAppSelector } from '#/store';
import type { PackRecord } from '#/store/types';
import { IncludedChannels } from './IncludedChannels';
import { PackCard } from './PackCard';
import { texts } from './texts';

/** Only packs of one duration unit, such as months, are shown. A pack that isn't shown never counts as chosen. */
export function usePackChoice(packs: PackRecord[] = []) {
  // Keeps the order in which units first occur, so A, B, A gives [A, B]. A missing unit gets the
  // same default here and in the filter below, so such packs form a group instead of vanishing.
  const units = [...new Set(packs.map(({ packDurationUnit = '' }) => packDurationUnit))];
  const [chosenUnit, setUnit] = useState<string>();
  const [chosenId, setChosenId] = useState<PackRecord['id']>();
  // Until a chip is pressed, the unit of the first pack applies, even if the packs arrive after
  // the first render. Without packs it is undefined and `shown` is empty.
  const unit = chosenUnit ?? units[0];
  const shown = packs.filter(({ packDurationUnit = '' }) => packDurationUnit === unit);

  return {
    units,
    unit,
    shown,
    chosen: shown.find(({ id }) => id === chosenId),
    chooseUnit: setUnit,
    // Stores only the id, which outlasts a change of unit: going back to the earlier unit makes
    // the same pack chosen again.
    choose: (pack: PackRecord) => {
      setChosenId(pack.id);
      reportPack(pack);
    },
  };
}

type PackChoiceProps = { choice: ReturnType<typeof usePackChoice> };

export function PackChoice({ choice }: PackChoiceProps) {
  const text = useText();
  const { units, unit, shown, chosen } = choice;
  return (
    <>
      <View role="radiogroup" aria-label={text('subscription_duration')} style={styles.chips}>
        {units.map((one) => (
          <Chip
            key={one}
            role="radio"
            aria-checked={one === unit}
            selected={one === unit}
            title={text(DURATION_UNIT_MAPPER[one] ?? one)}
            onPress={() => choice.chooseUnit(one)}
          />
        ))}
      </View>
      <View role="radiogroup" aria-label={text('subscription_packages')} style={styles.packs}>
        {shown.map((pack) => (
          <PackCard
            key={pack.id}
            pack={pack}
            isChosen={pack === chosen}
            onPress={() => choice.choose(pack)}
          />
        ))}
      </View>
      {!!chosen?.aggregateChannels?.length && (
        <View style={styles.packs}>
          <Text role="heading" style={texts.strong}>
            {text('channel_includes')}
          </Text>
          <IncludedChannels channels={chosen.aggregateChannels} shown={10} />
        </View>
      )}
    </>
  );
}

export function SubscribeButton({
  pack = {},
  wanted,
  onPress,
}: {
  /**
   * The default has no id, which keeps the button disabled until a pack is chosen.
   */
  pack?: PackRecord;
  wanted?: WantedTitle;
  onPress: (pack: PackRecord) => void;
}) {
  const text = useText();
  const isHeld = useAppSelector(selectIsHeld(pack));
  return (
    <>
      <LinkHint pack={pack} wanted={wanted} />
      <GradientButton
        text={text(isHeld ? 'subscribed' : 'subscribe')}
        disabled={!pack.id || isHeld}
        onPress={() => onPress(pack)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: normalize(8) },
  packs: { gap: normalize(12) },
});
