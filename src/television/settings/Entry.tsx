/*
 * Draws one entry of the settings list, an icon and a title, whose colours follow the focus. The
 * button reports its state to `focusStyle` for the background and to the child function for the
 * content.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { COLORS, colors, FONTS, FocusableButton, normalize, normalizeHeight } from '#/components';
import { textSizes } from '../parts/sizes';

type EntryProps = {
  focusId?: string;
  title: string;
  /**
   * A function rather than an element, because the colour is known only when the button renders
   * its content.
   */
  renderIcon: (color: string) => ReactNode;
  /** The pane of this setting is open. */
  selected?: boolean;
  onPress: () => void;
};

/**
 * Focus wins over selection: an entry that is both gets the `focused` background, and one that is
 * only selected gets `selected`. With neither, the base style remains.
 */
export const Entry = ({ focusId, title, renderIcon, selected, onPress }: EntryProps) => (
  <FocusableButton
    focusId={focusId}
    aria-label={title}
    selected={selected}
    onPress={onPress}
    style={styles.entry}
    focusStyle={(state) => (state.focused ? styles.focused : state.selected && styles.selected)}
  >
    {({ focused }) => {
      // Has to change together with the `focused` background, which is light and would make the
      // light text unreadable.
      const color = focused ? COLORS.COLOR_000000 : COLORS.COLOR_F2F2F7;
      return (
        <>
          {renderIcon(color)}
          <Text numberOfLines={1} style={[styles.title, { color }]}>
            {title}
          </Text>
        </>
      );
    }}
  </FocusableButton>
);

const styles = StyleSheet.create({
  entry: {
    height: normalizeHeight(70),
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(24),
    paddingHorizontal: normalize(28),
    borderRadius: normalize(10),
    backgroundColor: colors.surface,
  },
  selected: { backgroundColor: COLORS.COLOR_FFFFFF4D },
  focused: { backgroundColor: COLORS.COLOR_F2F2F7 },
  title: { flexShrink: 1, fontFamily: FONTS.ROBOTO_BOLD, fontSize: textSizes.regular },
});
