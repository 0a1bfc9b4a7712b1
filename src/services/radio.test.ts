/*
 * Passes raw channels through `toChannel` first, so the numeric id 3 can match the rail's '3'.
 */
import { toRadioStations } from './radio';
import { toChannel } from './readers/channel';

test('stations are in the order of the rail, even if a stream can’t be decrypted', async () => {
  const stations = [
    { contentId: 3, title: 'Coast FM,88.4,fm', playUrls: 'no cipher' },
    { contentId: '12', title: 'City FM' },
  ].map(toChannel);
  // No station has the id 'unknown', yet it keeps its place in the count, so '3' gets number 3.
  const entries = [{ id: '12' }, { id: 'unknown' }, { id: '3' }];
  expect(await toRadioStations(stations, entries)).toMatchObject([
    { contentId: '12', radioNumber: 1, radioName: 'City FM', stationNumber: undefined },
    { contentId: '3', radioNumber: 3, radioName: 'Coast FM', stationNumber: '88.4' },
  ]);
  expect(await toRadioStations(stations, [])).toEqual([]);
});
