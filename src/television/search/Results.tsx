/*
 * Draws the search results as a scrolling column with one row for each group that has contents. A
 * group's name selects its heading and becomes the content type of its "View all" page, while the
 * query becomes that page's id and part of its title.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { normalizeHeight } from '#/components';
import { CARD_SIZE } from '#/constants/rails';
import { openContent } from '#/flows/openContent';
import { openSeeAll } from '#/flows/rails/openSeeAll';
import { titleOfGroup } from '#/flows/search/filters';
import { hasMoreIn } from '#/flows/search/results';
import { searchRail } from '#/flows/search/searchRail';
import { useText } from '#/localisation';
import { systemMayScroll } from '#/platform/focus/remote';
import type { FilterGroup, SearchResults } from '#/services/search';
import { distinct } from '../parts/distinct';
import { ItemTile } from '../parts/ItemTile';
import { Row } from '../parts/Row';
import { edge, frame, tileRoom, tileSizeOf } from '../parts/sizes';

type ResultsProps = { query: string; results: SearchResults; groups?: FilterGroup[] };

const usualSize = tileSizeOf(searchRail);
/** Larger, because the tile of a programme also shows its day and time. */
const programmeSize = tileSizeOf({ ...searchRail, cardSize: CARD_SIZE.LARGE });

export function Results({ query, results, groups }: ResultsProps) {
  const text = useText();
  return (
    <ScrollView
      scrollEnabled={systemMayScroll}
      style={styles.results}
      contentContainerStyle={styles.rows}
    >
      {Object.entries(results).map(([name, group]) => {
        const { contents } = group;
        // One item with an `eventId` is enough to enlarge the whole row, since a row has a single
        // size for all its tiles.
        const size = contents.some(({ eventId }) => eventId) ? programmeSize : usualSize;
        // Describes the rail for "View all". It is only passed on if `hasMoreIn` finds that the
        // group has more; otherwise `onMore` is undefined.
        const everything = {
          ...searchRail,
          id: query,
          contentType: name,
          title: text('search_results_for', { query: `‘${query}’` }),
        };
        return (
          contents.length > 0 && (
            <Row
              key={name}
              title={titleOfGroup(name, groups)}
              items={distinct(contents)}
              size={size}
              onMore={hasMoreIn(group) ? () => openSeeAll(everything, contents) : undefined}
              renderItem={(item, tile) => (
                <ItemTile
                  {...tile}
                  rail={searchRail}
                  item={item}
                  size={size}
                  onPress={(content) =>
                    openContent(content, { fromScreen: 'Search Page', liveForGuests: true })
                  }
                />
              )}
            />
          )
        );
      })}
    </ScrollView>
  );
}

/**
 * A scroll view clips its content, which would cut the frame of the focused tile at the left. The
 * view is therefore moved left by `room` and its content padded by the same amount: with a `room`
 * of 30, tiles stay where they were and gain 30 of drawable space. Change both together. `edge.y`
 * works the same way at the bottom.
 */
const room = tileRoom + frame;

const styles = StyleSheet.create({
  results: { flex: 1, marginTop: normalizeHeight(24), marginLeft: -room, marginBottom: -edge.y },
  rows: { paddingLeft: room, paddingBottom: edge.y },
});
