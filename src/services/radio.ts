import { fetchWhole } from './fetching/wholeList';
import { fetchRadioDataApi } from './guide';
import { fetchContentByRailIdV2, fetchDataByLinkId } from './pages';
import { decipherPlayUrls } from './playUrls';
import type { EpgChannel } from './records/channel';
import type { RailItem } from './records/railItem';
import type { PlaybackUrls } from './records/title';

export interface RadioStation extends Omit<EpgChannel, 'playUrlDetail'> {
  /** Its place in the rail, counted from 1. */
  radioNumber: number;
  radioName?: string;
  /** Its place on the dial. */
  stationNumber?: string;
  /** Missing when the platform's text can't be read: then the station can't be played. */
  playUrlDetail?: PlaybackUrls;
}

const RADIO_CONTENT_LIMIT = 100;

/** The stations in the order of the rail. The service writes name and number in one: "Coast FM,88.4". */
export async function dataParser(stations: EpgChannel[], entries: RailItem[]) {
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

/** The stations of a page, which its first rail lists. */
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
  return dataParser(stations, entries);
}
