/*
 * Draws a row of chips, one for each season, and reports the pressed season to the parent, which
 * keeps the selection.
 */
import { StyleSheet } from 'react-native';
import { Chip, ChipRow, normalize } from '#/components';
import type { SeasonEntry } from '#/flows/title/seasons';
import { useText } from '#/localisation';

interface SeasonChipsProps {
  seasons: SeasonEntry[];
  selected?: SeasonEntry;
  onSelect: (season: SeasonEntry) => void;
}

/** Some series have named groups of episodes instead of seasons. The chips then show the names of the groups. */
export function SeasonChips({ seasons, selected, onSelect }: SeasonChipsProps) {
  const text = useText();
  return (
    <ChipRow style={styles.row}>
      {seasons.map((season) => {
        const { id, seasonNumber, seasonName = '' } = season;
        // Season number 2 gives "Season 2". A missing number, or 0, gives the name.
        const title = seasonNumber ? `${text('season')} ${seasonNumber}` : seasonName;
        // Compares by identity, so `selected` must come from the same `seasons` array. A copy with
        // the same id would leave every chip unselected.
        const isSelected = season === selected;
        return (
          <Chip
            key={id}
            title={title}
            aria-pressed={isSelected}
            selected={isSelected}
            onPress={() => onSelect(season)}
          />
        );
      })}
    </ChipRow>
  );
}

const styles = StyleSheet.create({ row: { marginTop: normalize(12), marginBottom: normalize(4) } });
