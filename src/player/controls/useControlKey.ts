import { useKeys } from '#/platform/keys';
import { usePlayer } from '../PlayerContext';

/** Runs `press` for the given keys, unless a panel is open. */
export function useControlKey(keys: string[], press: () => void) {
  const { control$, setOverlayTimeoutShow, viewerActed } = usePlayer();
  useKeys((key) => {
    if (!keys.includes(key) || control$.get('selectedModal') !== 'NONE') return false;
    viewerActed?.();
    press();
    setOverlayTimeoutShow();
    return true;
  });
}
