/*
 * Turns one rail item into a `Tile`. `railParser` supplies the data to show and the content to
 * open, and from these the tile gets its name, its hint for screen readers and, in some cases, a
 * caption over the picture.
 */
import { memo } from 'react';
import { type CardRail, type CardSize, railParser } from '#/components';
import { ORIENTATIONS } from '#/constants/rails';
import type { Content } from '#/flows/openContent';
import { useText } from '#/localisation';
import type { RailItem } from '#/services/readers/railItem';
import { formatProgrammeTime } from '#/utils/dates';
import { Tile } from './Tile';
import { TileCaption } from './TileCaption';
import { useItemName } from './useItemName';

type ItemTileProps = {
  rail: CardRail;
  item: RailItem;
  size: CardSize;
  focusId: string;
  onFocus?: () => void;
  onBlur?: () => void;
  /**
   * Receives the content as an argument, so a list can pass one function to all its tiles and
   * `memo` can skip those that didn't change.
   */
  onPress?: (content: Content) => void;
};

type CaptionProps = Pick<ReturnType<typeof railParser>, 'cardData'> & {
  /** When the programme begins and ends. */
  time?: string;
};

/**
 * Items that the viewer has begun show the episode and the progress. Others show the episode or,
 * without one, the programme's time.
 */
function Caption({ cardData, time }: CaptionProps) {
  const { title, episode, progress, isContinueWatchingRail } = cardData;
  if (isContinueWatchingRail) {
    return <TileCaption title={title} detail={episode} progress={progress} />;
  }
  // Only pictures of episodes get the gradient over their left half.
  return <TileCaption title={title} detail={episode ?? time} isOnCover={!!episode} />;
}

export const ItemTile = memo(function ItemTile({
  rail,
  item,
  size,
  onPress,
  ...tile
}: ItemTileProps) {
  const text = useText();
  const { cardData, callbackData } = railParser(rail, item);
  const { channel, episode, epgInfo, isContinueWatchingRail } = cardData;
  const name = useItemName(item, cardData);
  const time = epgInfo && formatProgrammeTime(epgInfo.startTime, epgInfo.endTime, text);
  const isRound = rail.orientation === ORIENTATIONS.CIRCULAR;
  // Viewers recognise films and channels by their picture.
  const hasCaption = isContinueWatchingRail || !!episode || (!!time && !isRound);
  // A caption already contains the title, so `pictureTitle` is set only without one. For example,
  // a round tile with a programme time but no episode has no caption: its time is only in the
  // hint, which leaves out missing parts.
  return (
    <Tile
      {...tile}
      size={size}
      label={name}
      accessibilityHint={[channel, episode, time].filter(Boolean).join(', ')}
      picture={cardData.contentImageUri}
      pictureTitle={hasCaption ? undefined : name}
      isRound={isRound}
      onPress={onPress && (() => onPress(callbackData))}
    >
      {hasCaption && <Caption cardData={cardData} time={time} />}
    </Tile>
  );
});
