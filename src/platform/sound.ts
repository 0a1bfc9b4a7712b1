import { useEffect, useRef } from 'react';

let silenceCurrent: (() => void) | undefined;

/** Films, channels and radio never sound together: whoever begins silences the one before. */
export function takeSound(silence: () => void) {
  if (silenceCurrent !== silence) silenceCurrent?.();
  silenceCurrent = silence;
}

/** `takeSound` for a component, whenever it begins to sound. */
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
