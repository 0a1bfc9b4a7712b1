/*
 * Turns a rail of cards into a row of tiles. `railParser` derives the label, picture and press
 * data of a card, and `Caption` adds text in two cases: for continue-watching rails and for
 * programmes with a start and end time. Focus reports the title behind the card, while a press
 * hands over `callbackData`.
 */
import { type CardItem, type CardRail as CardRailRecord, railParser } from '#/components';
import { LIVE_TYPE, ORIENTATIONS } from '#/constants/rails';
import { openSeeAll } from '#/flows/openSeeAll';
import { useText } from '#/localisation';
import type { RailItem } from '#/services/pages';
import { formatProgrammeTime } from '#/utils/dates';
import { Row } from '../parts/Row';
import { tileSizeOf } from '../parts/sizes';
import { Tile } from '../parts/Tile';
import { TileCaption } from '../parts/TileCaption';
import { type RailProps, useRailHost } from './railHost';

/**
 * A card may carry its title in `contentEditorial`; if that is missing or null, the card itself is
 * used. The cast checks nothing at run time.
 */
const titleOf = (item: CardItem) =>
  (('contentEditorial' in item && item.contentEditorial) || item) as RailItem;

function Caption({ rail, item }: { rail: CardRailRecord; item: CardItem }) {
  const text = useText();
  const { cardData } = railParser(rail, item);
  const { title, epgInfo, progress, isContinueWatchingRail } = cardData;
  if (isContinueWatchingRail) {
    const { seasonNumber, episodeNumber } = titleOf(item);
    // Episode 4 without a season gives "S1:Ep4". A missing or zero episode number gives no detail,
    // but the progress is still passed on.
    const episode = episodeNumber ? `S${seasonNumber ?? 1}:Ep${episodeNumber}` : undefined;
    return <TileCaption title={title} detail={episode} progress={progress} />;
  }
  const isOnAir = rail.liveType === LIVE_TYPE.EPG && rail.orientation !== ORIENTATIONS.CIRCULAR;
  // The time range needs both ends, so a tile that lacks one of them gets no caption.
  if (!isOnAir || !epgInfo?.startTime || !epgInfo.endTime) return null;
  const time = formatProgrammeTime(epgInfo.startTime, epgInfo.endTime, text);
  return <TileCaption title={title} detail={time} />;
}

/** The usual rail: titles or channels side by side. */
export function CardRail({ rail, items, seeAllFlag, content, onFocus }: RailProps) {
  const { open } = useRailHost();
  const size = tileSizeOf(rail);
  return (
    <Row
      title={rail.title}
      items={items}
      size={size}
      memory={content}
      onMore={seeAllFlag ? () => openSeeAll(rail, items) : undefined}
      onFocus={(item) => onFocus(item && titleOf(item))}
      renderItem={(item, tile) => {
        const { cardData, callbackData } = railParser(rail, item);
        return (
          <Tile
            {...tile}
            size={size}
            label={cardData.title}
            picture={cardData.contentImageUri}
            isRound={rail.orientation === ORIENTATIONS.CIRCULAR}
            onPress={() => open(callbackData)}
          >
            <Caption rail={rail} item={item} />
          </Tile>
        );
      }}
    />
  );
}
