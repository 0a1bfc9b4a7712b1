/*
 * Shows the results of a search as tabs, one for each group, with a card grid behind each tab. The
 * groups and their order come from the keys of searchData, and the list of opened tabs is the only
 * state. The last opened name decides the selected tab, which in turn decides the count that is
 * shown and read out and the grid that may load more.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { type CallbackData, CardGrid, gridInset, TabBar, typography } from '#/components';
import { titleOfGroup } from '#/flows/search/filters';
import { hasMoreIn } from '#/flows/search/results';
import { searchRail } from '#/flows/search/searchRail';
import type { Search } from '#/flows/search/useSearch';
import { useText } from '#/localisation';
import { putAway } from '#/platform/putAway';
import { readOut } from '#/platform/readOut';
import type { FilterGroup, SearchResults } from '#/services/search';
import { filterButtonRoom } from './FilterButton';

interface SearchResultProps {
  search: Search;
  groups?: FilterGroup[];
  searchData: SearchResults;
  onEndReached: () => void;
  onPressItem: (card: CallbackData) => void;
}

export function SearchResult({
  search,
  groups,
  searchData,
  onEndReached,
  onPressItem,
}: SearchResultProps) {
  const text = useText();
  const { query, filters, isLoading, hasFailed } = search;
  const names = Object.keys(searchData);
  // Names in the order they were opened, the current one last. Repeats are harmless, since the
  // list is only searched.
  const [opened, setOpened] = useState(names.slice(0, 1));
  // Falls back to the first tab when the last opened group is missing from new results. That tab
  // may not be in opened, which is why onSelect adds selected before the new name: from
  // ['movies'], choosing 'shows' gives ['movies', 'movies', 'shows'], and both grids stay mounted.
  const selected = names.find((name) => name === opened.at(-1)) ?? names[0] ?? '';
  // The count of the selected tab alone, not a total over all groups.
  const { count = 0 } = searchData[selected] ?? {};
  const heading = text('search_results');
  // Reads the heading out again when the count changes, for example after another tab was chosen.
  useEffect(() => readOut(`${heading} (${count})`), [heading, count]);

  return (
    <View style={styles.fill}>
      <View role="alert" aria-live="polite">
        <Text role="heading" aria-level={2} style={styles.heading}>
          {heading}
          {/* One string: React can't update a text of several parts after the browser has translated the page. */}
          <Text style={styles.count}>{` (${count})`}</Text>
        </Text>
      </View>
      <TabBar
        tabs={names.map((name) => ({ key: name, title: titleOfGroup(name, groups) }))}
        selected={selected}
        onSelect={(name) => setOpened([...opened, selected, name])}
        inset={gridInset}
      />
      {/* Grids that were opened stay mounted, so that they keep their scroll position. */}
      <View style={styles.fill}>
        {names
          .filter((name) => name === selected || opened.includes(name))
          .map((name) => {
            const group = searchData[name] ?? { count: 0, contents: [] };
            const isSelected = name === selected;
            // Only the visible grid may ask for more. A hidden one stays mounted and could
            // otherwise trigger loading for a tab nobody is looking at.
            const hasMore = isSelected && hasMoreIn(group);
            // The grids lie on top of each other and fill the same area. Those not selected are
            // put away and also hidden from screen readers.
            return (
              <View
                // Remounts the grid for another search, so that it starts at the top.
                key={JSON.stringify([name, query, filters])}
                aria-hidden={!isSelected}
                style={[StyleSheet.absoluteFill, !isSelected && putAway]}
              >
                <CardGrid
                  rail={searchRail}
                  items={group.contents}
                  onPress={onPressItem}
                  onEndReached={hasMore ? onEndReached : undefined}
                  loadingMore={hasMore && isLoading}
                  hasFailed={hasFailed}
                  covered={filterButtonRoom}
                />
              </View>
            );
          })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  heading: {
    ...typography.heading,
    paddingHorizontal: gridInset,
  },
  count: typography.body,
});
