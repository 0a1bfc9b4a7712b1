import { fetchWhole } from './fetching/wholeList';
import { fetchRadioDataApi } from './guide';
import { fetchContentByRailIdV2, fetchDataByLinkId } from './pages';
import { decipherPlayUrls } from './playUrls';
import type { EpgChannel } from './readers/channel';
import type { RailItem } from './readers/railItem';
import type { PlaybackUrls } from './readers/title';

export interface RadioStation extends Omit<EpgChannel, 'playUrlDetail'> {
  /** Position in the rail, counted from 1. */
  radioNumber: number;
  radioName?: string;
  /** The frequency, for example "88.4". */
  stationNumber?: string;
  /** Missing if the stream's URLs can't be decrypted: the station can't be played then. */
  playUrlDetail?: PlaybackUrls;
}

const RADIO_CONTENT_LIMIT = 100;

/** Returns the stations in the order of `entries`, the items of the radio rail. */
export async function toRadioStations(stations: EpgChannel[], entries: RailItem[]) {
  const byId = new Map(stations.map((station) => [station.contentId, station]));
  const found = entries.map(async ({ id }, index): Promise<RadioStation[]> => {
    const station = byId.get(id);
    if (!station) return [];
    const [radioName, stationNumber] = station.title?.split(',') ?? [];
    return [
      {
        ...station,
        radioNumber: index + 1,
        radioName,
        stationNumber,
        playUrlDetail: await decipherPlayUrls(station.playUrls).catch(() => undefined),
      },
    ];
  });
  return (await Promise.all(found)).flat();
}

export async function fetchRadioData(linkToPage: string) {
  const [{ results }, stations] = await Promise.all([
    fetchDataByLinkId(linkToPage),
    fetchRadioDataApi(),
  ]);
  const railId = results[0]?.id;
  if (!railId) return [];
  const entries = await fetchWhole(
    RADIO_CONTENT_LIMIT,
    async (part) => (await fetchContentByRailIdV2({ railId, ...part, sortBy: '' })).items,
    ({ id }) => id,
  );
  return toRadioStations(stations, entries);
}
