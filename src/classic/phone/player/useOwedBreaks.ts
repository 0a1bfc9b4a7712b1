import { useEffect, useRef } from 'react';
import type { ServerAd } from '#/player/advertising/adPods';
import { usePlayer } from './parts';

/**
 * Every break in a stream is watched once. Who jumps over one sees it first, from its beginning, and then what they
 * wanted to see; the nearest counts. One that was seen is left out from then on.
 */
export function useOwedBreaks(serverAd?: ServerAd) {
  const { control$, playerEvents, getAdPods, seekTo } = usePlayer();
  /** Where the viewer wanted to go, in seconds. */
  const wanted = useRef<number>(undefined);
  const isLeading = useRef(false);

  useEffect(() => {
    function lead(position: number) {
      isLeading.current = true;
      seekTo(position);
      isLeading.current = false;
    }
    /** The last break that has begun at a position. */
    const breakBefore = (position: number) =>
      getAdPods?.().findLast(({ startTime }) => startTime < position);

    function leaveOut(position: number) {
      const { hasWatched, endTime = 0 } = breakBefore(position) ?? {};
      if (hasWatched && position < endTime) lead(endTime + 1);
    }

    const stops = [
      playerEvents.on('updateSeekStatus', () => {
        if (isLeading.current) return;
        const position = control$.get('currentTime');
        const owed = breakBefore(position);
        wanted.current = owed && !owed.hasWatched && position > owed.endTime ? position : undefined;
        // The seek that is told of here has to be out first.
        queueMicrotask(() => {
          if (owed && !owed.hasWatched) lead(owed.startTime);
          else leaveOut(position);
        });
      }),
      playerEvents.on('onProgress', ({ currentTime }) => leaveOut(currentTime)),
      playerEvents.on('onEnd', () => {
        wanted.current = undefined;
      }),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, [control$, playerEvents, getAdPods, seekTo]);

  useEffect(() => {
    if (serverAd || wanted.current === undefined) return;
    seekTo(wanted.current);
  }, [serverAd, seekTo]);
}
