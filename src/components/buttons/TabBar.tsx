/*
 * Shows a row of tabs that scrolls sideways, with a line under the selected one. It keeps no
 * state: a press only reports the key, and the highlight moves when the parent passes a new
 * `selected`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { SidewaysScroll } from '#/platform/sideways';
import { normalize } from '../theme/scaling';
import { COLORS, colors, FONTS, textSizes } from '../theme/themeTokens';
import { Button } from './Button';

type TabBarProps = {
  /**
   * Keys must be unique, because they identify the tab both for React and for the selection.
   */
  tabs: { key: string; title: string }[];
  /**
   * If it is missing or matches no key, no tab is highlighted.
   */
  selected?: string;
  onSelect: (key: string) => void;
  /** Padding at both ends, for a bar across the whole width of the page. */
  inset?: number;
};

export function TabBar({ tabs, selected, onSelect, inset = 0 }: TabBarProps) {
  return (
    <View style={styles.bar}>
      <SidewaysScroll
        role="tablist"
        contentContainerStyle={[styles.tabs, { paddingHorizontal: inset }]}
      >
        {tabs.map(({ key, title }) => {
          // Drives the colours here and, through `Button`, the `aria-selected` mark for screen
          // readers.
          const isSelected = key === selected;
          return (
            <Button
              key={key}
              role="tab"
              selected={isSelected}
              onPress={() => onSelect(key)}
              style={[styles.tab, isSelected && styles.selectedTab]}
            >
              <Text style={[styles.title, isSelected && styles.selectedTitle]}>{title}</Text>
            </Button>
          );
        })}
      </SidewaysScroll>
    </View>
  );
}

/**
 * Every tab has the thick bottom border, transparent until selected, so that selecting one changes
 * a colour and does not shift the titles.
 */
const styles = StyleSheet.create({
  bar: { borderBottomWidth: 1, borderBottomColor: colors.line },
  tabs: { gap: normalize(24) },
  tab: {
    paddingVertical: normalize(12),
    borderBottomWidth: normalize(3),
    borderBottomColor: colors.transparent,
  },
  selectedTab: { borderBottomColor: COLORS.COLOR_1BD8FD },
  title: {
    color: colors.textMuted,
    fontFamily: FONTS.ROBOTO_MEDIUM,
    fontSize: textSizes.regular,
  },
  selectedTitle: { color: colors.text },
});
