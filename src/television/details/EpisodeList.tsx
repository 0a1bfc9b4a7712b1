/*
 * Shows the seasons in one column and the episodes of the season on show in the other. The state
 * comes in through `onShow`: pressing a season calls its `choose`, nearing the end of the list
 * calls its `loadMore`, and the results return as new props. Focus is steered by ids that are
 * built from positions in `seasons` and `episodes`, which lets the list point at the wanted
 * episode, and even at one that isn't loaded yet. Playing and scrolling the page are left to the
 * parent through `onPlay` and `onFocus`.
 */
import { FlatList, ScrollView, StyleSheet, Text, View } from 'react-native';
import {
  COLORS,
  colors,
  FocusableButton,
  Loader,
  LoadFailure,
  normalize,
  normalizeHeight,
  ProgressBar,
  typography,
  useNearEnd,
} from '#/components';
import type { SeasonEntry } from '#/flows/title/seasons';
import type { Resume } from '#/flows/title/useResume';
import { useRowInSight } from '#/flows/title/useRowInSight';
import type { SeasonOnShow } from '#/flows/title/useSeason';
import { useText } from '#/localisation';
import { FocusGroup } from '#/platform/focus/remote';
import type { Episode } from '#/services/readers/title';
import { episodeCode } from '#/utils/text';
import { PendingTile } from '../parts/PendingTile';
import { edge, frame, textSizes, tileRoom } from '../parts/sizes';
import { Tile } from '../parts/Tile';

/**
 * Both sides go through `normalizeHeight`, so the picture keeps its shape of about 16:9 on every
 * screen (303 / 171 = 1.77).
 */
const picture = { width: normalizeHeight(303), height: normalizeHeight(171) };

/**
 * `DetailsPage` passes this id to its tabs as the target below them, so it has to stay the id of
 * the season column.
 */
export const SEASONS_FOCUS_ID = 'seasons';

/**
 * Uses the position and not the `contentId`, because the footer needs the id of an episode that is
 * still unknown. With 20 episodes loaded, the tiles have "episode-0" to "episode-19" and the
 * footer has "episode-20".
 */
const episodeIdOf = (index: number) => `episode-${index}`;

type EpisodeListProps = {
  seasons: SeasonEntry[];
  onShow: SeasonOnShow;
  /**
   * Looked up by `contentId` as a string. An episode without an entry counts as 0 and gets no
   * progress bar.
   */
  progressOf: Resume['progressOf'];
  onPlay: (episode: Episode) => void;
  onFocus: () => void;
};

/**
 * The column begins at the season on show, so a viewer who comes from the tabs doesn't have to
 * look for it. Focusing a season changes nothing in the episodes; only a press does.
 */
function SeasonList({
  seasons,
  onShow,
  onFocus,
}: Pick<EpisodeListProps, 'seasons' | 'onShow' | 'onFocus'>) {
  const text = useText();
  // `indexOf` compares by identity, as does the `selected` test below. `onShow.season` must
  // therefore be an element of `seasons`; an equal copy would give "season--1", which no button
  // has.
  const idOf = (season: SeasonEntry) => `season-${seasons.indexOf(season)}`;
  // Season 3 with 10 episodes gives the word for a season, "3 - " and the counted episodes.
  // Without a number, or with 0, only `seasonName` is shown, without a count.
  const titleOf = ({ seasonNumber, seasonName, episodeCount }: SeasonEntry) =>
    seasonNumber
      ? `${text('season')} ${seasonNumber} - ${text('counted_unit', { count: episodeCount, unit: text('episodes') })}`
      : seasonName;
  return (
    <FocusGroup
      focusId={SEASONS_FOCUS_ID}
      begin={onShow.season && idOf(onShow.season)}
      style={styles.seasons}
    >
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
        {seasons.map((season) => (
          <FocusableButton
            key={idOf(season)}
            focusId={idOf(season)}
            selected={season === onShow.season}
            onFocus={onFocus}
            onPress={() => onShow.choose(season)}
            style={styles.season}
            focusStyle={({ focused, selected }) => [
              selected && styles.chosenSeason,
              focused && styles.focusedSeason,
            ]}
          >
            <Text numberOfLines={1} style={styles.seasonTitle}>
              {titleOf(season)}
            </Text>
          </FocusableButton>
        ))}
      </ScrollView>
    </FocusGroup>
  );
}

/** Returns for instance "S2 E5: High Water", or "E105: High Water" for a series without seasons. */
function titleOf(
  episode: Episode,
  index: number,
  { seasonNumber, start: episodesBefore = 0 }: Partial<SeasonEntry>,
) {
  // Without a season number the episodes are counted through from `start`: with 100 episodes
  // before this block, index 4 gives 100 + 4 + 1 = 105. With a season number, the episode's own
  // number is used, whatever its position in the list.
  const episodeNumber = seasonNumber ? episode.episodeNumber : episodesBefore + index + 1;
  return `${episodeCode({ seasonNumber, episodeNumber })}: ${episode.title ?? ''}`;
}

export function EpisodeList({ seasons, onShow, progressOf, onPlay, onFocus }: EpisodeListProps) {
  const text = useText();
  // While no season is on show, `season` is an empty object. `indexOf` then gives -1 as the key of
  // the episode group, so the list is mounted anew as soon as a season arrives, and titles would
  // be counted from 1.
  const { season = {}, episodes, wantedEpisode, isLoading, hasFailed, loadMore } = onShow;
  // -1 if no episode is wanted or if the wanted one isn't among the loaded ones. `Math.max` below
  // turns that into 0, so the focus begins at the first episode.
  const wantedIndex = wantedEpisode ? episodes.indexOf(wantedEpisode) : -1;
  const inSight = useRowInSight<Episode>(wantedIndex, 0);
  // After a failure, reaching the end must not call `loadMore` again, or scrolling would repeat
  // the failing request. From then on only the button of `LoadFailure` calls it.
  const { onViewableItemsChanged } = useNearEnd(episodes.length, hasFailed ? undefined : loadMore);
  return (
    <View style={styles.columns}>
      <SeasonList seasons={seasons} onShow={onShow} onFocus={onFocus} />
      <FocusGroup
        // Remounts the list when the season changes, so that it starts at the top.
        key={seasons.indexOf(season as SeasonEntry)}
        remember
        begin={episodes.length > 0 ? episodeIdOf(Math.max(0, wantedIndex)) : undefined}
        style={styles.episodes}
      >
        <FlatList
          {...inSight}
          data={episodes}
          keyExtractor={({ contentId }, index) => contentId ?? `${index}`}
          // On Android, clipped rows are detached from the view tree, and the focus couldn't move to them.
          removeClippedSubviews={false}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.list}
          onViewableItemsChanged={onViewableItemsChanged}
          renderItem={({ item: episode, index }) => {
            // Serves as the visible heading and as the label of the tile, so both name the episode
            // alike.
            const title = titleOf(episode, index, season);
            const progress = progressOf[`${episode.contentId}`] ?? 0;
            return (
              <View style={styles.episode}>
                <Tile
                  focusId={episodeIdOf(index)}
                  size={picture}
                  label={title}
                  accessibilityHint={episode.description}
                  picture={episode.coverImage}
                  onFocus={onFocus}
                  onPress={() => onPlay(episode)}
                >
                  {progress > 0 && <ProgressBar progress={progress} />}
                </Tile>
                <View style={styles.words}>
                  <Text numberOfLines={1} style={styles.title}>
                    {title}
                  </Text>
                  <Text numberOfLines={3} style={styles.text}>
                    {episode.description}
                  </Text>
                </View>
              </View>
            );
          }}
          ListEmptyComponent={
            isLoading && !hasFailed ? (
              <PendingTile size={picture} label={text('episodes')} onFocus={onFocus}>
                <Loader overlay={false} />
              </PendingTile>
            ) : undefined
          }
          ListFooterComponent={
            // The footer has the `focusId` that the next loaded episode will get, so that the focus moves from "Try
            // again" to that episode.
            <FocusGroup key={episodes.length} focusId={episodeIdOf(episodes.length)}>
              {hasFailed && <LoadFailure isBusy={isLoading} onRetry={loadMore} />}
              {isLoading && !hasFailed && episodes.length > 0 && <Loader overlay={false} />}
            </FocusGroup>
          }
        />
      </FocusGroup>
    </View>
  );
}

/**
 * The negative margin of `columns` offsets the padding of `list`. The season buttons thus still
 * line up with the left edge of the parent, while the scroll views have `tileRoom` around their
 * content for a focused tile.
 */
const styles = StyleSheet.create({
  columns: { flex: 1, flexDirection: 'row', gap: normalize(40), marginLeft: -tileRoom },
  seasons: { width: normalize(400) },
  episodes: { flex: 1 },
  list: { padding: tileRoom, paddingBottom: edge.y },
  season: {
    justifyContent: 'center',
    height: normalizeHeight(68),
    marginBottom: normalizeHeight(20),
    paddingHorizontal: normalize(28),
    borderWidth: normalize(3),
    borderColor: colors.transparent,
    borderRadius: normalizeHeight(34),
    backgroundColor: colors.surface,
  },
  chosenSeason: { backgroundColor: COLORS.COLOR_FFFFFF4D },
  focusedSeason: { borderColor: colors.light, backgroundColor: COLORS.COLOR_FFFFFF4D },
  seasonTitle: typography.label,
  episode: { flexDirection: 'row', gap: normalize(30), marginBottom: normalizeHeight(20) - frame },
  words: {
    flex: 1,
    gap: normalizeHeight(8),
    paddingTop: normalizeHeight(8),
    paddingRight: edge.x,
  },
  title: { ...typography.heading, fontSize: textSizes.regular },
  text: {
    ...typography.hint,
    color: colors.textSoft,
    lineHeight: normalize(36),
  },
});
