import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import type { AdPod, ServerAd } from '#/player/advertising/adPods';
import { createPlayerEvents } from '#/player/events';
import type { QualityEntry } from '#/player/tracks/entries';
import { createObservableRecord } from '#/utils/observableRecord';
import { isLate } from './NextEpisodeCard';
import { PartsContext } from './parts';
import { pictureFor } from './qualities';
import { useOwedBreaks } from './useOwedBreaks';

test.each([
  [950, 1000, false],
  [951, 1000, true],
  [970, 1000, true],
  [971, 1000, false],
  [580, 600, false],
  [0, 0, false],
])('at second %d of %d the next episode is offered: %s', (position, duration, isOffered) => {
  expect(isLate(position, duration)).toBe(isOffered);
});

test.each([
  [720, 480],
  [360, 360],
  [270, 240],
  [100, 240],
  [0, ''],
])('who wants %d lines sees %s', (wanted, seen) => {
  const quality = (height: number | '') => ({ height }) as QualityEntry;
  const offered = (['', 240, 360, 480] as const).map(quality);
  expect(pictureFor(quality(wanted), offered).height).toBe(seen);
});

describe('breaks in the stream', () => {
  const ad = {} as ServerAd;

  function open(...pods: Omit<AdPod, 'ads'>[]) {
    const breaks = pods.map((pod) => ({ ...pod, ads: [ad] }));
    const playerEvents = createPlayerEvents();
    const control$ = createObservableRecord({ currentTime: 0 });
    const places: number[] = [];
    const player = {
      control$,
      playerEvents,
      getAdPods: () => breaks,
      seekTo(position: number) {
        control$.set('currentTime', position);
        playerEvents.emit('updateSeekStatus');
        places.push(position);
      },
    };
    const parts = { usePlayer: () => player } as never;
    const { rerender } = renderHook(useOwedBreaks, {
      initialProps: undefined as ServerAd | undefined,
      wrapper: ({ children }: PropsWithChildren) => (
        <PartsContext value={parts}>{children}</PartsContext>
      ),
    });
    return { ...player, breaks, places, show: rerender };
  }

  test('one that is jumped over plays first, and once', async () => {
    const { seekTo, show, places, breaks } = open(
      { startTime: 30, endTime: 60, hasWatched: false },
      { startTime: 100, endTime: 130, hasWatched: false },
    );
    seekTo(200);
    await Promise.resolve();
    expect(places).toEqual([200, 100]);
    show(ad);
    for (const pod of breaks) pod.hasWatched = true;
    show(undefined);
    await Promise.resolve();
    expect(places).toEqual([200, 100, 200]);
  });

  test.each([
    ['into one that was seen', 45, true, [45, 61]],
    ['into one that was not', 45, false, [45, 30]],
    ['before all of them', 10, false, [10]],
  ])('a seek %s', async (_, target, hasWatched, expected) => {
    const { seekTo, places } = open({ startTime: 30, endTime: 60, hasWatched });
    seekTo(target);
    await Promise.resolve();
    expect(places).toEqual(expected);
  });

  test('one that was seen is left out when playback comes to it', () => {
    const { playerEvents, places } = open({ startTime: 30, endTime: 60, hasWatched: true });
    playerEvents.emit('onProgress', { currentTime: 29 });
    playerEvents.emit('onProgress', { currentTime: 30.5 });
    expect(places).toEqual([61]);
  });
});
