/*
 * Checks the two kinds of advertisements: breaks inside the stream, looked up by position, and
 * those that the video view plays, followed through its events. The first test works on plain
 * values, the second needs the configuration in the store, and the third needs fake timers because
 * a break ends with a delay.
 */
import { toAdBreaks } from '#/services/readers/streamAds';
import { toTitle } from '#/services/readers/title';
import { store } from '#/store';
import { setConfigInfo } from '#/store/auth';
import { createOnDemandControl } from '../controlStore';
import { adAt, markWatched, parseAvailsData } from './adPods';
import { createClientAds, generateVastTag } from './clientAds';

// Some servers send the seconds as texts.
const ad = (adId: string, start: number) => ({
  adId,
  startTimeInSeconds: String(start),
  durationInSeconds: '15',
  trackingEvents: [{ eventType: 'clickThrough', beaconUrls: ['https://example.com/'] }],
});
/**
 * The seconds must be numbers by the time `parseAvailsData` adds them, as the texts '30' and '15'
 * would give '3015' instead of 45.
 */
const schedule = toAdBreaks([{ ads: [ad('a', 30), ad('b', 45), ad('c', 60)] }]) ?? [];

test('shows the advertisements of a break one after the other, and none of a watched break', () => {
  const pods = parseAvailsData(schedule);
  // The break lasts from 30 to 75. A start belongs to its advertisement and an end doesn't, so 45
  // already gives 'b' and 75 gives nothing.
  const shown = [29, 30, 44, 45, 74, 75].map((position) => adAt(pods, position)?.adId);
  expect(shown).toEqual([undefined, 'a', 'a', 'b', 'c', undefined]);
  expect(adAt(pods, 30)?.clickThrough?.beaconUrls).toEqual(['https://example.com/']);

  const last = adAt(pods, 74);
  // `markWatched` finds the break by object identity, so `last` has to come from the same `pods`.
  expect(last && adAt(markWatched(pods, last, 75), 40)).toBeUndefined();
  expect(adAt(parseAvailsData(schedule, 100), 40)).toBeUndefined();
});

test('the ad tag contains the partner that the title belongs to', () => {
  const csaiInfo = { enableAds: true, vastTag: 'https://example.com/?vid=[vid]' };
  store.dispatch(setConfigInfo([{ csaiInfo }]));
  const about = toTitle({ contentId: 'kite-season', contentType: 'movies', partnerId: 7 });
  expect(generateVastTag({ about, genre: [] })).toBe('https://example.com/?vid=7');
});

test('an ad break lasts until no other advertisement follows', () => {
  jest.useFakeTimers();
  const control$ = createOnDemandControl();
  control$.set('resizeMode', 'cover');
  const { onReceiveAdEvent, showing } = createClientAds(control$);
  const tell = (...events: string[]) => {
    for (const event of events) onReceiveAdEvent({ event });
    // Longer than the 500 milliseconds that `createClientAds` waits after `COMPLETED`, so a
    // pending end takes effect before the values are read.
    jest.advanceTimersByTime(600);
    return [showing.get('isAdPlaying'), control$.get('resizeMode')];
  };
  expect(tell('LOADED', 'STARTED')).toEqual([true, 'contain']);
  // `LOADED` cancels the pending end, so `begin` runs while an advertisement still counts as
  // playing and doesn't save 'contain' as the viewer's mode.
  expect(tell('COMPLETED', 'LOADED', 'STARTED')).toEqual([true, 'contain']);
  expect(tell('COMPLETED')).toEqual([false, 'cover']);
  expect(tell('STARTED', 'ERROR')).toEqual([false, 'cover']);
  jest.useRealTimers();
});
