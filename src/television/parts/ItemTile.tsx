import { memo } from 'react';
import { type CardRail, type CardSize, railParser } from '#/components';
import { ORIENTATIONS } from '#/constants/rails';
import type { Content } from '#/flows/openContent';
import { useText } from '#/localisation';
import type { RailItem } from '#/services/records/railItem';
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
  onPress?: (content: Content) => void;
};

type CaptionProps = Pick<ReturnType<typeof railParser>, 'cardData'> & {
  /** When the programme begins and ends. */
  time?: string;
  isRound: boolean;
};

function Caption({ cardData, time, isRound }: CaptionProps) {
  const { title, contentImageUri, episode, progress, isContinueWatchingRail } = cardData;
  if (isContinueWatchingRail) {
    return <TileCaption title={title} detail={episode} progress={progress} />;
  }
  if (episode) return <TileCaption title={title} detail={episode} isOnCover />;
  // Viewers recognise films and channels by their picture, so only a tile without a picture shows the name.
  if (!time || isRound) return contentImageUri ? null : <TileCaption title={title} />;
  return <TileCaption title={title} detail={time} />;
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
  const { channel, episode, epgInfo } = cardData;
  const name = useItemName(item, cardData.title);
  const time = epgInfo && formatProgrammeTime(epgInfo.startTime, epgInfo.endTime, text);
  const isRound = rail.orientation === ORIENTATIONS.CIRCULAR;
  return (
    <Tile
      {...tile}
      size={size}
      label={name}
      accessibilityHint={[channel, episode, time].filter(Boolean).join(', ')}
      picture={cardData.contentImageUri}
      isRound={isRound}
      onPress={onPress && (() => onPress(callbackData))}
    >
      <Caption cardData={cardData} time={time} isRound={isRound} />
    </Tile>
  );
});
