import { useEffect, useRef } from 'react';

let silenceCurrent: (() => void) | undefined;

/**
 * Registers the player that starts to play, and stops the previous one by its `silence` callback: films, channels and
 * radio must never be heard at the same time.
 */
export function takeSound(silence: () => void) {
  if (silenceCurrent !== silence) silenceCurrent?.();
  silenceCurrent = silence;
}

/** For components that play sound: stops the previous player whenever this one starts. */
export function useSound(isSounding: boolean, silence: () => void) {
  const newest = useRef(silence);
  newest.current = silence;
  useEffect(() => {
    if (!isSounding) return;
    const own = () => newest.current();
    takeSound(own);
    return () => {
      if (silenceCurrent === own) silenceCurrent = undefined;
    };
  }, [isSounding]);
}
