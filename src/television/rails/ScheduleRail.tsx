/*
 * Fetches the programme of one channel and draws it as a row of landscape tiles. The channel is
 * the first of the rail's items; its id goes to `fetchProgramme`, which keeps what `leftAt`
 * returns for the current time and reshapes it into rail items. The row gets a shortened list,
 * while "View All" gets the whole one.
 */
import { ORIENTATIONS, RAIL_TYPES_V3 } from '#/constants/rails';
import { openSeeAll } from '#/flows/openSeeAll';
import { useFetched } from '#/services/fetched';
import { fetchChannelData } from '#/services/guide';
import type { RailItem, RailRecord } from '#/services/pages';
import { leftAt } from '#/utils/guide';
import { ItemTile } from '../parts/ItemTile';
import { Row } from '../parts/Row';
import { tileSizeOf } from '../parts/sizes';
import type { RailProps } from './railHost';

/** More of the programme comes with "View All". */
const SHOWN = 8;

async function fetchProgramme(channelId: string): Promise<RailItem[]> {
  const { channelDay } = await fetchChannelData({ contentId: channelId });
  return leftAt(Date.now(), channelDay).map(
    ({ title, defaultTitle, boxCoverImage, eventStartUtc, eventEndUtc, description }) => ({
      title: title ?? defaultTitle ?? '',
      description,
      coverImage: boxCoverImage,
      startTime: eventStartUtc,
      endTime: eventEndUtc,
    }),
  );
}

/** Shows have wide pictures, whatever those of the channels are. */
const programme = { railType: RAIL_TYPES_V3.CHANNEL_RAIL, orientation: ORIENTATIONS.LANDSCAPE };

/**
 * `programme` is spread last, so its rail type and orientation replace those of the rail while the
 * rail's other fields still count.
 */
export const scheduleSizeOf = (rail: RailRecord) => tileSizeOf({ ...rail, ...programme });

/** What a channel shows next. */
export function ScheduleRail({ rail, items, onFocus }: RailProps) {
  const [channel] = items as RailItem[];
  const { answer: shows = [] } = useFetched(() => fetchProgramme(channel?.id ?? ''));
  const size = scheduleSizeOf(rail);
  // Until an answer arrives `shows` is the empty default, so the rail takes no room while loading,
  // nor when no show is left.
  if (shows.length === 0) return null;
  const heading = rail.name ?? rail.title;
  return (
    <Row
      title={heading}
      items={shows.slice(0, SHOWN)}
      size={size}
      onMore={() => openSeeAll({ ...programme, name: heading }, shows)}
      onFocus={onFocus}
      renderItem={(show, tile) => <ItemTile {...tile} rail={programme} item={show} size={size} />}
    />
  );
}
