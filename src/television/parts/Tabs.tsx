/*
 * Shows a row of tabs and reports presses through `onSelect`. It keeps no selection of its own:
 * the parent has to pass the new key back as `selected`, which then marks the tab and is also
 * where the focus group begins.
 */
import { StyleSheet, Text } from 'react-native';
import { colors, FocusableButton, normalize, normalizeHeight, typography } from '#/components';
import { FocusGroup } from '#/platform/focus/remote';
import { textSizes } from './sizes';

type TabsProps = {
  /**
   * `key` serves as React key, as `focusId` and as the argument of `onSelect`, so it must be
   * unique.
   */
  tabs: { key: string; title: string }[];
  /**
   * One of the keys in `tabs`. Without it, no tab is marked.
   */
  selected?: string;
  /** `focusId` of the element or group to which the Down key moves the focus. */
  below: string;
  onSelect: (key: string) => void;
  /**
   * Called when any of the tabs gets the focus, without saying which.
   */
  onFocus?: () => void;
};

/** A tab is selected by a press, not when it gets the focus. */
export const Tabs = ({ tabs, selected, below, onSelect, onFocus }: TabsProps) => (
  <FocusGroup remember begin={selected} role="tablist" style={styles.tabs}>
    {tabs.map(({ key, title }) => (
      <FocusableButton
        key={key}
        focusId={key}
        role="tab"
        next={{ down: below }}
        selected={key === selected}
        onFocus={onFocus}
        onPress={() => onSelect(key)}
        style={styles.tab}
        focusStyle={({ focused, selected: isChosen }) => [
          isChosen && styles.chosen,
          focused && styles.focused,
        ]}
      >
        {({ focused }) => (
          <Text style={[styles.title, focused && styles.focusedTitle]}>{title}</Text>
        )}
      </FocusableButton>
    ))}
  </FocusGroup>
);

/**
 * A tab can be chosen and focused at once. `focused` comes later in the style list, so its
 * background wins.
 */
const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', gap: normalize(24), marginBottom: normalizeHeight(24) },
  tab: {
    paddingVertical: normalizeHeight(12),
    paddingHorizontal: normalize(28),
    borderRadius: normalizeHeight(34),
  },
  chosen: { backgroundColor: colors.surfaceHigh },
  focused: { backgroundColor: colors.highlight },
  title: { ...typography.heading, fontSize: textSizes.regular },
  focusedTitle: { color: colors.textOnLight },
});
