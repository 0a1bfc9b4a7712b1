import { memo } from 'react';
import { type CardItem, type CardRail, type CardSize, railParser } from '#/components';
import { LIVE_TYPE, ORIENTATIONS, RAIL_TYPES_V3 } from '#/constants/rails';
import type { Content } from '#/flows/openContent';
import { useText } from '#/localisation';
import type { RailItem } from '#/services/pages';
import { formatProgrammeTime } from '#/utils/dates';
import { Tile } from './Tile';
import { TileCaption } from './TileCaption';

type ItemTileProps = {
  rail: CardRail;
  item: CardItem;
  size: CardSize;
  focusId: string;
  onFocus?: () => void;
  onBlur?: () => void;
  onPress?: (content: Content) => void;
};

/** The title or channel itself, which watch histories wrap. */
export const titleOf = (item: CardItem) =>
  (('contentEditorial' in item && item.contentEditorial) || item) as RailItem;

type CaptionProps = Pick<ItemTileProps, 'rail' | 'item'> &
  Pick<ReturnType<typeof railParser>, 'cardData'>;

function Caption({ rail, item, cardData }: CaptionProps) {
  const text = useText();
  const { title, epgInfo, place, progress, isContinueWatchingRail } = cardData;
  if (isContinueWatchingRail || place) {
    const watched = isContinueWatchingRail ? progress : undefined;
    return <TileCaption title={title} detail={place} progress={watched} />;
  }
  const isProgramme =
    rail.liveType === LIVE_TYPE.EPG ||
    rail.railType === RAIL_TYPES_V3.CHANNEL_RAIL ||
    !!epgInfo?.selectedEpgId;
  const { startTime, endTime } = epgInfo ?? titleOf(item);
  if (!isProgramme || rail.orientation === ORIENTATIONS.CIRCULAR) return null;
  if (!startTime || !endTime) return null;
  return <TileCaption title={title} detail={formatProgrammeTime(startTime, endTime, text)} />;
}

/** A title or channel of a rail, as the platform describes both. */
export const ItemTile = memo(function ItemTile({
  rail,
  item,
  size,
  onPress,
  ...tile
}: ItemTileProps) {
  const { cardData, callbackData } = railParser(rail, item);
  return (
    <Tile
      {...tile}
      size={size}
      label={cardData.title}
      picture={cardData.contentImageUri}
      isRound={rail.orientation === ORIENTATIONS.CIRCULAR}
      onPress={onPress && (() => onPress(callbackData))}
    >
      <Caption rail={rail} item={item} cardData={cardData} />
    </Tile>
  );
});
