/*
 * Lets the viewer pick search filters in a sheet and hands them over as one set. The outer
 * component is only the frame, while Selection keeps a draft copy of the filters and draws a
 * collapsible Group of chips for each filter group. A press on a chip goes up through onToggle,
 * toggleFilter works out the next draft, and that draft flows back down to the chips.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import {
  Button,
  Chip,
  Icon,
  Loader,
  LoadFailure,
  normalize,
  quietFace,
  RoundButton,
  Sheet,
  typography,
  useTenantTheme,
} from '#/components';
import { type Filters, isActiveFilter, toggleFilter } from '#/flows/search/filters';
import { useText } from '#/localisation';
import type { useFetched } from '#/services/fetching/fetched';
import type { FilterGroup } from '#/services/search';

interface SearchFilterProps {
  isOpen: boolean;
  onClose: () => void;
  /**
   * The whole fetch result is passed instead of the bare list, because the sheet also needs
   * hasFailed and reload to offer a retry.
   */
  groups: ReturnType<typeof useFetched<FilterGroup[]>>;
  /** The filters of the last search. */
  filters: Filters;
  /**
   * Gets the draft, not the applied filters. While it returns false, the apply button is disabled.
   */
  canApply: (selection: Filters) => boolean;
  onApply: (selection: Filters) => void;
}

/** A change has no effect until the viewer presses "Apply". */
export function SearchFilter({ isOpen, onClose, ...rest }: SearchFilterProps) {
  const text = useText();
  return (
    <Sheet visible={isOpen} onClose={onClose} onCross={onClose} title={text('filters')}>
      <Selection {...rest} />
    </Sheet>
  );
}

function Selection({
  groups,
  filters,
  canApply,
  onApply,
}: Omit<SearchFilterProps, 'isOpen' | 'onClose'>) {
  const text = useText();
  const { height } = useWindowDimensions();
  // The filters prop is read only when this component mounts. Later changes of the prop don't
  // reach a draft that already exists.
  const [selection, setSelection] = useState(filters);
  // Counts keys, not options: {} disables the clear button, and one key is enough to enable it.
  const isEmpty = Object.keys(selection).length === 0;
  const { primaryColor } = useTenantTheme();

  // The failure is checked first. A failed load without an answer would otherwise show the loader
  // and offer no retry. Both returns stand below the hooks, which must run in the same order on
  // every render.
  if (groups.hasFailed) return <LoadFailure onRetry={groups.reload} />;
  if (!groups.answer) return <Loader overlay={false} style={styles.loader} />;
  // The list may take 60% of the window height, for example 480 of 800, and scrolls beyond that.
  // The buttons stand outside the ScrollView, so a long list can't push them out of reach.
  // Clearing only empties the draft; the viewer still has to apply it.
  return (
    <>
      <ScrollView style={{ maxHeight: height * 0.6 }} contentContainerStyle={styles.groups}>
        {groups.answer.map((group) => (
          <Group
            key={group.name}
            group={group}
            selection={selection}
            onToggle={(option) => setSelection(toggleFilter(selection, group, option))}
          />
        ))}
      </ScrollView>
      <View style={styles.buttons}>
        <RoundButton
          text={text('clear')}
          colors={quietFace}
          disabled={isEmpty}
          onPress={() => setSelection({})}
          style={styles.button}
          textStyle={!!primaryColor && { color: primaryColor }}
        />
        <RoundButton
          text={text('apply')}
          colors={primaryColor ? [primaryColor, primaryColor] : undefined}
          disabled={!canApply(selection)}
          onPress={() => onApply(selection)}
          style={styles.button}
        />
      </View>
    </>
  );
}

interface GroupProps {
  group: FilterGroup;
  selection: Filters;
  onToggle: (option: string) => void;
}

function Group({ group, selection, onToggle }: GroupProps) {
  // Starts expanded. Folding a group removes its chips but loses no choice, because the selection
  // lives in the parent.
  const [isOpen, setOpen] = useState(true);
  return (
    <View role={group.isMulti ? 'group' : 'radiogroup'} aria-label={group.label}>
      <Button aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.heading}>
        <Text style={styles.label}>{group.label}</Text>
        <Icon name={isOpen ? 'ChevronDown' : 'ChevronUp'} size={normalize(18)} />
      </Button>
      {isOpen && (
        <View style={styles.options}>
          {group.filters.map(({ name, label }) => {
            // Options are compared and toggled by name; the label is only for display.
            const isChosen = isActiveFilter(selection, group, name);
            return (
              <Chip
                key={name}
                role={group.isMulti ? 'checkbox' : 'radio'}
                aria-checked={isChosen}
                title={label}
                selected={isChosen}
                onPress={() => onToggle(name)}
              />
            );
          })}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  loader: { paddingVertical: normalize(64) },
  groups: { gap: normalize(12), paddingBottom: normalize(8) },
  heading: {
    minHeight: normalize(40),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  label: typography.strong,
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: normalize(8), paddingTop: normalize(4) },
  buttons: { flexDirection: 'row', gap: normalize(12) },
  button: { flex: 1 },
});
