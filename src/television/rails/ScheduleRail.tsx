import { openSeeAll } from '#/flows/openSeeAll';
import { useText } from '#/localisation';
import { useFetched } from '#/services/fetched';
import { fetchChannelData } from '#/services/guide';
import type { RailItem } from '#/services/pages';
import { formatProgrammeTime } from '#/utils/dates';
import { Row } from '../parts/Row';
import { tileSizeOf } from '../parts/sizes';
import { Tile } from '../parts/Tile';
import { TileCaption } from '../parts/TileCaption';
import type { RailProps } from './railHost';

/** More of the programme comes with "View All". */
const SHOWN = 8;

async function fetchProgramme(channelId: string): Promise<RailItem[]> {
  const { channelDay = [] } = await fetchChannelData({ contentId: channelId });
  return channelDay
    .filter(({ eventEndUtc }) => eventEndUtc > Date.now())
    .map(({ title, defaultTitle, boxCoverImage, eventStartUtc, eventEndUtc, description }) => ({
      title: title ?? defaultTitle ?? '',
      description,
      coverImage: boxCoverImage,
      startTime: eventStartUtc,
      endTime: eventEndUtc,
    }));
}

/** What a channel shows next. */
export function ScheduleRail({ rail, items, onFocus }: RailProps) {
  const text = useText();
  const [channel] = items as RailItem[];
  const { answer: shows = [] } = useFetched(() => fetchProgramme(channel?.id ?? ''));
  const size = tileSizeOf(rail);
  if (shows.length === 0) return null;
  const heading = rail.name ?? rail.title;
  return (
    <Row
      title={heading}
      items={shows.slice(0, SHOWN)}
      size={size}
      onMore={() => openSeeAll({ railType: rail.railType, name: heading }, shows)}
      onFocus={onFocus}
      renderItem={({ title, coverImage, startTime = 0, endTime = 0 }, tile) => (
        <Tile {...tile} size={size} label={title} picture={coverImage}>
          <TileCaption title={title} detail={formatProgrammeTime(startTime, endTime, text)} />
        </Tile>
      )}
    />
  );
}
