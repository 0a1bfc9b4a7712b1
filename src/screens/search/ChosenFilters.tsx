/*
 * Shows the active search filters as chips that remove themselves when pressed. The filters belong
 * to the parent: a press passes a changed set to `onChange`, and the chip goes once that set comes
 * back as `filters`.
 */
import { StyleSheet } from 'react-native';
import { Chip, ChipRow, normalize } from '#/components';
import { type Filters, isActiveFilter, toggleFilter } from '#/flows/search/filters';
import { useText } from '#/localisation';
import type { FilterGroup } from '#/services/search';

interface ChosenFiltersProps {
  groups?: FilterGroup[];
  filters: Filters;
  onChange: (filters: Filters) => void;
}

export function ChosenFilters({ groups = [], filters, onChange }: ChosenFiltersProps) {
  const text = useText();
  // Goes through the groups rather than `filters`, because the labels are there. The chips
  // therefore keep the order of the groups, and a filter that no group offers gets no chip.
  const chosen = groups.flatMap((group) =>
    group.filters
      .filter(({ name }) => isActiveFilter(filters, group, name))
      .map((option) => ({ group, option })),
  );
  // Without this the empty row's bottom margin would leave a gap.
  if (chosen.length === 0) return null;
  return (
    <ChipRow style={styles.row}>
      {chosen.map(({ group, option: { name, label } }) => (
        <Chip
          key={`${group.name} ${name}`}
          aria-label={`${text('remove')}: ${label}`}
          title={label}
          icon="Close"
          onPress={() => onChange(toggleFilter(filters, group, name))}
        />
      ))}
    </ChipRow>
  );
}

const styles = StyleSheet.create({ row: { marginBottom: normalize(12) } });
