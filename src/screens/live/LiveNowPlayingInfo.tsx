/*
 * Presents the channel, the programme that is on now or comes next, and the actions for the
 * viewer's list and for sharing. The caller doesn't say which of the two programmes it passed:
 * `progressAt` tells, as undefined means that the programme isn't on air. That one value picks the
 * label and decides whether there is a bar. Without a programme, the channel's own title and
 * description fill the gaps.
 */
import { StyleSheet, Text, View } from 'react-native';
import {
  COLORS,
  colors,
  FONTS,
  gridInset,
  normalize,
  PlaceHolderImage,
  ProgressBar,
  textSizes,
  typography,
} from '#/components';
import { Action, ActionRow, MoreInfo, shareTitle } from '#/components/titlePage';
import { V3_CONTENT_TYPE } from '#/constants/content';
import { MyList } from '#/flows/MyList';
import { useText } from '#/localisation';
import platformFlags from '#/platform/flags';
import type { EpgEvent } from '#/services/readers/channel';
import { formatProgrammeTime } from '#/utils/dates';
import { progressAt } from '#/utils/guide';
import type { OpenedChannel } from './useChannel';

type Channel = OpenedChannel['channel'];

/**
 * Leaves out missing or empty facts, so that no dot stands alone. With a time of "20:00", the
 * genres Drama and Crime and no age rating, the line is "20:00 · Drama, Crime". A programme
 * without `genres` is fine, but `genres` without `secondary` would throw.
 */
const factsOf = (
  { eventStartUtc, eventEndUtc, genres, ageRating }: EpgEvent,
  text: ReturnType<typeof useText>,
) =>
  [formatProgrammeTime(eventStartUtc, eventEndUtc, text), genres?.secondary.join(', '), ageRating]
    .filter(Boolean)
    // Non-breaking spaces before the dot: a line may end with the dot, but not start with it.
    .join('\u00A0\u00A0·  ');

/**
 * Both actions concern the channel, not the programme: they use its id and title with the fixed
 * content type LIVE. Only the genres come from the programme, and they are undefined without one.
 */
function ChannelActions({ channel, programme }: { channel: Channel; programme?: EpgEvent }) {
  const text = useText();
  const { contentId, title, defaultTitle } = channel;
  const contentType = V3_CONTENT_TYPE.LIVE;
  return (
    <ActionRow>
      <MyList
        contentId={contentId}
        contentType={contentType}
        title={title}
        genres={programme?.genres?.secondary}
        fromScreen="Live Detail Page"
      />
      <Action
        icon="Share"
        label={text('share')}
        onPress={() => shareTitle({ contentId, contentType, title, defaultTitle })}
      />
    </ActionRow>
  );
}

interface LiveNowPlayingInfoProps {
  channel: Channel;
  /** The programme on air, or the next one if the guide has a gap now. */
  programme?: EpgEvent;
  /**
   * The guide's clock. The schedule's cards use the same value, so the bar here agrees with the
   * one in the list.
   */
  now: number;
}

export function LiveNowPlayingInfo({ channel, programme, now }: LiveNowPlayingInfoProps) {
  const text = useText();
  // Undefined in two cases: there is no programme, or it isn't on air.
  const progress = programme && progressAt(now, programme);
  const { actor, director } = programme ?? {};
  // `||` rather than `??`, so that an empty description also gives way to the channel's.
  const description = programme?.description || channel.description;
  // For a programme from 20:00 to 21:00, `progress` is 25 at 20:15, which gives the "now playing"
  // label and a bar. At 19:50 it is undefined, which gives "coming up" and no bar. The label needs
  // a programme title, as otherwise it would stand above the name of the channel. A progress of 0
  // still counts as on air.
  return (
    <View style={styles.block}>
      <View style={styles.channel}>
        <PlaceHolderImage
          source={{ uri: channel.thumbnailImage }}
          topcast
          placeholderBG={colors.transparent}
          style={styles.logo}
        />
        <Text numberOfLines={1} style={styles.name}>
          {channel.title}
        </Text>
      </View>
      <View style={styles.programme}>
        {!!programme?.title && (
          <Text style={styles.label}>
            {text(progress === undefined ? 'coming_up' : 'now_Playing').toUpperCase()}
          </Text>
        )}
        <Text role="heading" style={styles.title}>
          {programme?.title || channel.title || text('no_program_text')}
        </Text>
        {programme && <Text style={styles.facts}>{factsOf(programme, text)}</Text>}
        {progress !== undefined && (
          <View style={styles.progress}>
            <ProgressBar progress={progress} color={colors.accent} />
          </View>
        )}
      </View>
      <MoreInfo contentData={{ description, actor, director }} />
      <ChannelActions channel={channel} programme={programme} />
    </View>
  );
}

/**
 * Has to stay above `styles`, which reads it while the module loads.
 */
const LOGO = normalize(platformFlags.isTab ? 52 : 44);

/**
 * `flexShrink` makes a long channel name end in an ellipsis beside the logo instead of running out
 * of the row. `progress` clips the bar to its rounded ends.
 */
const styles = StyleSheet.create({
  block: { gap: normalize(16), paddingHorizontal: gridInset, paddingVertical: normalize(16) },
  channel: { flexDirection: 'row', alignItems: 'center', gap: normalize(12) },
  logo: { width: LOGO, height: LOGO, borderRadius: LOGO / 2 },
  name: {
    flexShrink: 1,
    color: COLORS.COLOR_FFFFFFE6,
    fontFamily: FONTS.ROBOTO_MEDIUM,
    fontSize: textSizes.regular,
  },
  programme: { gap: normalize(6) },
  label: {
    color: colors.textSoft,
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: textSizes.tiny,
    letterSpacing: 2,
  },
  title: typography.title,
  facts: typography.body,
  progress: {
    height: normalize(platformFlags.isTab ? 5 : 4),
    marginTop: normalize(6),
    borderRadius: normalize(3),
    overflow: 'hidden',
  },
});
