import { useEffect, useRef } from 'react';

let silenceCurrent: (() => void) | undefined;

/**
 * Called by each player when it starts to play. Stops the previous player through its `silence` callback, because
 * films, channels and the radio must never be heard at the same time.
 */
export function takeSound(silence: () => void) {
  if (silenceCurrent !== silence) silenceCurrent?.();
  silenceCurrent = silence;
}

/** `takeSound` as a hook. `silence` is called when another player starts. */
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
