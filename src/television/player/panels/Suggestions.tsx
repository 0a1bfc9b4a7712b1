/*
 * Offers something else to watch while the player stays open. When an episode is playing, it
 * fetches episodes of the same season or series; otherwise it fetches titles similar to the
 * current one. Thus at most one of the two rows appears. Choosing an episode hands it to the
 * player, whereas choosing a title replaces the player's screen with the details page.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Loader, normalize, normalizeHeight, typography } from '#/components';
import { fetchTitlesLike } from '#/flows/title/useRecommendations';
import { useText } from '#/localisation';
import { type EpisodeContext, useAppNavigation } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { usePlayer } from '#/player/PlayerContext';
import { fetchEpisodeList } from '#/services/content';
import { useFetched } from '#/services/fetching/fetched';
import type { RailItem } from '#/services/readers/railItem';
import type { Episode } from '#/services/readers/title';
import { episodeCode } from '#/utils/text';
import { ItemTile } from '../../parts/ItemTile';
import { Row, tileStepOf } from '../../parts/Row';
import { edge } from '../../parts/sizes';
import { Tile } from '../../parts/Tile';
import { TileCaption } from '../../parts/TileCaption';
import { BottomPanel } from './BottomPanel';

const size = { width: normalize(336), height: normalize(189) };
/**
 * One shared object, so the tiles receive the same `rail` in each render.
 */
const landscape = {};

/**
 * Serves both as the size of a request and as the step between offsets, so that the pages of an
 * open series don't overlap.
 */
const LIMIT = 100;

/**
 * For an open series, the offset is the start of the block of a hundred that holds the current
 * episode. Episode 250 gives floor(249 / 100) * 100 = 200, episode 100 still gives 0, and episode
 * 101 gives 100. An undefined number counts as episode 1.
 */
async function fetchSeason({ series, seasonId, episodeNumber = 1 }: EpisodeContext) {
  if (series.isOpen) {
    // Without seasons, a series can have thousands of episodes, so this fetches only the hundred with the current one.
    const offset = Math.floor((episodeNumber - 1) / LIMIT) * LIMIT;
    const { contentId } = series;
    return fetchEpisodeList({ contentType: 'series_episode', contentId, limit: LIMIT, offset });
  }
  // Without a season id there is nothing to ask for. The empty list leads to the "no episodes"
  // text.
  if (!seasonId) return [];
  // Sends no offset, so a season is limited to a single request of a hundred episodes.
  return fetchEpisodeList({ contentType: 'season_episode', contentId: seasonId, limit: LIMIT });
}

function Episodes({
  episodeContext,
  episodes,
}: {
  episodeContext: EpisodeContext;
  episodes: Episode[];
}) {
  const text = useText();
  const { metaData, closePanel, playEpisode } = usePlayer();
  const { series, seasonNumber } = episodeContext;
  // The row starts at the episode that is playing.
  const current = episodes.findIndex(({ contentId }) => contentId === metaData.contentId);
  // Computed once, when the row mounts with its episodes already loaded. With three episodes
  // before the current one, the offset is three tile steps. `findIndex` returns -1 if the episode
  // isn't in the list, and the row then starts at 0.
  const [memory] = useState({ offset: Math.max(0, current) * tileStepOf(size) });
  return (
    <Row
      title={[series.title, seasonNumber && `${text('season')} ${seasonNumber}`]
        .filter(Boolean)
        .join(' - ')}
      items={episodes}
      size={size}
      memory={memory}
      renderItem={(episode, tile) => {
        const { contentId, title, episodeNumber, coverImage } = episode;
        const number = episodeCode({ seasonNumber, episodeNumber });
        return (
          <Tile
            {...tile}
            size={size}
            label={`${number} - ${title}`}
            picture={coverImage}
            onPress={() => {
              closePanel();
              // Pressing the episode that is already playing only closes the panel, so playback
              // isn't started over.
              if (contentId !== metaData.contentId) playEpisode?.(episode);
            }}
          >
            <TileCaption title={title} detail={number} />
          </Tile>
        );
      }}
    />
  );
}

function Titles({ titles }: { titles: RailItem[] }) {
  const text = useText();
  // `replace` takes the player's screen off the stack, so going back from the details page doesn't
  // return to it.
  const navigation = useAppNavigation();
  return (
    <Row
      title={text('you_may_also_like')}
      items={titles}
      size={size}
      renderItem={(item, tile) => (
        <ItemTile
          {...tile}
          rail={landscape}
          item={item}
          size={size}
          onPress={({ id = '', contentType }) =>
            navigation.replace(routeNames.DETAILS_PAGE, { contentId: id, contentType })
          }
        />
      )}
    />
  );
}

export function Suggestions() {
  const text = useText();
  const { about, episodeContext } = usePlayer().metaData;
  const { answer, hasFailed } = useFetched(async () =>
    episodeContext
      ? { episodes: await fetchSeason(episodeContext) }
      : { titles: about ? await fetchTitlesLike(about) : [] },
  );
  const { episodes = [], titles = [] } = answer ?? {};
  // Stays false for an empty answer and for a failure as well as during loading. The first two
  // show the same text, and only loading shows the loader.
  const isReady = episodes.length + titles.length > 0;
  return (
    <BottomPanel isReady={isReady} height="42%">
      <View style={styles.rows}>
        {episodeContext && episodes.length > 0 && (
          <Episodes episodeContext={episodeContext} episodes={episodes} />
        )}
        {titles.length > 0 && <Titles titles={titles} />}
      </View>
      {!isReady &&
        (answer || hasFailed ? (
          <Text style={styles.nothing}>{text(episodeContext ? 'no_episodes' : 'no_movies')}</Text>
        ) : (
          <Loader overlay={false} />
        ))}
    </BottomPanel>
  );
}

const styles = StyleSheet.create({
  // Cancels the panel's padding on the right, so that the rows extend to the edge of the screen.
  rows: { marginRight: -edge.x },
  nothing: {
    ...typography.heading,
    flex: 1,
    marginTop: normalizeHeight(200),
    textAlign: 'center',
  },
});
