/*
 * Lists the options of one kind in a panel at the right edge of the screen. The hook gives each
 * option its own `choose`, so the panel needn't know what is being set. `PanelFrame` holds the
 * focus and begins at the chosen option of the first list.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { COLORS, FONTS, normalize, normalizeHeight } from '#/components';
import { type OptionPanel as Kind, useOptionLists } from '#/player/controls/useOptionLists';
import { usePlayer } from '#/player/PlayerContext';
import { edge, textSizes } from '../parts/sizes';
import { OptionRow } from './OptionRow';
import { PanelFrame } from './PanelFrame';

/**
 * The index of the list is part of the id, so that equal keys in two lists don't clash: key 0 in
 * the second list gives `player-option-1-0`.
 */
const idOf = (list: number, key: number) => `player-option-${list}-${key}`;

/** What can be chosen from, beside the picture. A choice closes the list. */
export function OptionPanel({ panel }: { panel: Kind }) {
  const { closePanel } = usePlayer();
  const lists = useOptionLists(panel);
  // Without a list or a chosen option this is undefined, and the focus begins at the first
  // element. The check below is on the option and not on its key, so a key of 0 works too.
  const chosen = lists[0]?.options.find(({ isChosen }) => isChosen);
  return (
    <PanelFrame begin={chosen && idOf(0, chosen.key)} style={styles.panel}>
      <LinearGradient colors={shade} style={StyleSheet.absoluteFill} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {lists.map(({ title, options }, list) => (
          <View key={title} role="radiogroup" aria-label={title}>
            <Text role="heading" style={styles.title}>
              {title}
            </Text>
            {options.map(({ key, label, isChosen, choose }) => (
              <OptionRow
                key={key}
                focusId={idOf(list, key)}
                label={label}
                isChosen={isChosen}
                onPress={() => {
                  choose();
                  closePanel();
                }}
              />
            ))}
          </View>
        ))}
      </ScrollView>
    </PanelFrame>
  );
}

/**
 * F2 is the opacity in hex, 242 of 255 or about 95%. It can only be added to a colour of six hex
 * digits.
 */
const shade = [`${COLORS.COLOR_380460}F2`, COLORS.COLOR_000000D9] as const;

const styles = StyleSheet.create({
  panel: { position: 'absolute', top: 0, right: 0, bottom: 0, width: normalize(720) },
  content: {
    paddingVertical: edge.y,
    paddingLeft: normalize(40),
    paddingRight: edge.x,
  },
  title: {
    marginTop: normalizeHeight(24),
    marginBottom: normalizeHeight(12),
    color: COLORS.COLOR_FFFFFF,
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: textSizes.heading,
  },
});
