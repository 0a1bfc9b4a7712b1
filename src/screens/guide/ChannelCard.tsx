/*
 * Draws a channel's logo and name as the card at the left of its row in the guide, and opens the
 * channel when pressed.
 */
import { memo } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Button, colors, normalize, PlaceHolderImage, textSizes, typography } from '#/components';
import platformFlags from '#/platform/flags';
import type { EpgChannel } from '#/services/readers/channel';
import { ROW_HEIGHT } from './useGridSize';

interface ChannelCardProps {
  channel: EpgChannel;
  /**
   * Counted from 0 at the top of the column: row 3 is placed at three times `ROW_HEIGHT`.
   */
  row: number;
  /**
   * Must stay the same function between renders, or `memo` can't skip any card.
   */
  onOpen: (channel: EpgChannel) => void;
}

export const ChannelCard = memo(function ChannelCard({ channel, row, onOpen }: ChannelCardProps) {
  // A programme that ends at this very moment no longer counts. An empty `channelDay` gives false,
  // so the Tab key can reach the card of a channel without programmes.
  const hasMore = channel.channelDay.some(({ eventEndUtc }) => eventEndUtc > Date.now());
  return (
    <Button
      // The Tab key skips this card if the channel has programmes left, because the programmes open the same page.
      tabIndex={hasMore ? -1 : 0}
      onPress={() => onOpen(channel)}
      style={[styles.cell, { top: row * ROW_HEIGHT }]}
    >
      <PlaceHolderImage
        source={{ uri: channel.thumbnailImage || channel.boxCoverImage }}
        topcast
        placeholderBG={colors.transparent}
        style={styles.logo}
      />
      <Text numberOfLines={1} style={styles.name}>
        {channel.title}
      </Text>
    </Button>
  );
});

const LOGO = normalize(platformFlags.isTab ? 36 : 30);

/**
 * `cell` is as high as the step between two rows, so neighbouring cards touch without overlapping.
 */
const styles = StyleSheet.create({
  cell: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: ROW_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalize(3),
    paddingHorizontal: normalize(4),
    outlineOffset: -2,
  },
  logo: { width: LOGO, height: LOGO, borderRadius: normalize(6) },
  name: {
    ...typography.body,
    fontSize: textSizes.tiny,
  },
});
