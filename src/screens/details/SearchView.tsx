/*
 * Shows a bar above the episodes that switches between two states: the episode total with buttons
 * for sorting and searching, or a text field. The text and the sort direction belong to the
 * parent, which does the filtering and sorting. Only whether the field is open is kept here.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colors, FONTS, gridInset, IconButton, normalize, TextField, useTheme } from '#/components';
import { useRichText, useText } from '#/localisation';
import { episodeText } from './EpisodeRow';

interface SearchViewProps {
  /**
   * The size of the whole season as passed by the parent, not the number of episodes found.
   */
  episodeCount: number;
  searched: string;
  onSearch: (searched: string) => void;
  isDescending: boolean;
  onSort: () => void;
}

/** Closing the search field doesn't end the search: the list remains filtered. */
export function SearchView({
  episodeCount,
  searched,
  onSearch,
  isDescending,
  onSort,
}: SearchViewProps) {
  const text = useText();
  const richText = useRichText();
  const { primaryColor } = useTheme();
  // Separate from `searched`, so opening the field again shows the text that still applies.
  const [isOpen, setOpen] = useState(false);
  if (isOpen) {
    return (
      <TextField
        placeholder={text('searchEpisodes')}
        value={searched}
        onChangeText={onSearch}
        // The search is case-sensitive, so the keyboard starts with a capital letter, as the names of episodes do.
        autoCapitalize="sentences"
        returnKeyType="search"
        height={rowHeight}
        end={
          <IconButton
            icon="Close"
            label={text('close')}
            onPress={() => setOpen(false)}
            style={styles.close}
          />
        }
        style={styles.field}
      />
    );
  }
  // With the field closed, the coloured search icon is the sign that a filter is still active. The
  // sort icon is turned upside down for descending order.
  return (
    <View style={styles.row}>
      <Text style={[episodeText, styles.total]}>
        {richText('totalEpisodes', { count: <Text style={styles.count}>{episodeCount}</Text> })}
      </Text>
      <IconButton
        icon="Sort"
        label={text('sort')}
        aria-pressed={isDescending}
        onPress={onSort}
        style={isDescending && styles.turned}
      />
      <IconButton
        icon="SearchMobile"
        label={text('searchEpisodes')}
        color={searched ? primaryColor : undefined}
        onPress={() => setOpen(true)}
      />
    </View>
  );
}

/**
 * The field and the closed bar share this height and the same top margin, so the list below
 * doesn't move when one replaces the other.
 */
const rowHeight = normalize(44);

const styles = StyleSheet.create({
  row: {
    height: rowHeight,
    marginTop: normalize(8),
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(24),
    marginHorizontal: gridInset,
  },
  field: { marginTop: normalize(8), marginHorizontal: gridInset },
  close: { margin: 0 },
  turned: { transform: [{ rotate: '180deg' }] },
  total: { flex: 1 },
  count: { color: colors.text, fontFamily: FONTS.ROBOTO_BOLD },
});
