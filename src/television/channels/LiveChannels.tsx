/*
 * Shows the live channels of a menu entry as a grid of pictures, one group of tiles for each group
 * that the guide returns. Two fetches run independently: the groups decide whether the page shows
 * a failure, a loader, a placeholder or the grid, and the names are joined to the tiles by channel
 * id while rendering. A press hands the channel, together with its name if that is known by then,
 * to `openContent`.
 */
import { useMemo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import {
  colors,
  Loader,
  LoadFailure,
  NoDataPlaceHolder,
  normalize,
  typography,
} from '#/components';
import { openContent } from '#/flows/openContent';
import { useText } from '#/localisation';
import { useFetched } from '#/services/fetching/fetched';
import { useAfterHours } from '#/services/fetching/refresh';
import { fetchChannelNames, getLiveChannels } from '#/services/guide';
import { Grid } from '../parts/Grid';
import { MenuPage, type MenuPageProps } from '../parts/Page';
import { PageTitle } from '../parts/PageText';
import { frame } from '../parts/sizes';
import { Tile } from '../parts/Tile';

const COLUMNS = 8;
const size = { width: normalize(158), height: normalize(158) };
/** Wider than a tile, so that long channel names fit on one line. */
const nameWidth = normalize(184);

/**
 * Maps the guide's `name` and `channels` to the `title` and `items` that `Grid` reads. A rejection
 * isn't caught here, so it reaches `useFetched`.
 */
async function fetchGroups(categoryId: string) {
  const groups = await getLiveChannels(categoryId);
  return groups.map(({ name, channels }) => ({ title: name, items: channels }));
}

export function LiveChannels({ entry }: MenuPageProps) {
  const text = useText();
  // The failure is tested before the answer. An empty array is an answer too, so it leads to the
  // placeholder and not to an endless loader.
  const { answer, hasFailed, reload, renew } = useFetched(() =>
    fetchGroups(entry.linkToPage ?? ''),
  );
  useAfterHours(renew);
  // The pictures are enough to choose a channel, so the page doesn't wait for the names.
  const { answer: names } = useFetched(fetchChannelNames);
  // Keeps the same element until `text` changes, so the arrival of the names doesn't give `Grid` a
  // new header.
  const header = useMemo(() => <PageTitle>{text('liveChannels')}</PageTitle>, [text]);
  return (
    <MenuPage>
      {hasFailed ? (
        <LoadFailure isWholePage onRetry={reload} />
      ) : !answer ? (
        <Loader />
      ) : answer.length === 0 ? (
        <NoDataPlaceHolder />
      ) : (
        <Grid
          groups={answer}
          columns={COLUMNS}
          size={size}
          header={header}
          renderItem={({ picture, ...channel }, tile) => {
            // Undefined until the names have arrived, and for an id that they lack. The tile then
            // has no text below it but can still be pressed.
            const title = names?.get(channel.id);
            return (
              <View style={styles.channel}>
                <Tile
                  {...tile}
                  size={size}
                  label={title}
                  picture={picture}
                  onPress={() => openContent({ ...channel, title }, { liveForGuests: true })}
                />
                {!!title && (
                  <Text numberOfLines={2} style={styles.name}>
                    {title}
                  </Text>
                )}
              </View>
            );
          }}
        />
      )}
    </MenuPage>
  );
}

const styles = StyleSheet.create({
  channel: { width: nameWidth, alignItems: 'flex-start' },
  name: {
    ...typography.hint,
    width: nameWidth,
    // Space for the focused tile, which grows and would otherwise cover the name.
    marginTop: normalize(12),
    marginBottom: normalize(14),
    marginLeft: frame,
    color: colors.textSoft,
  },
});
