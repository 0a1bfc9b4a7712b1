/*
 * Runs `press` for the given keys while no modal is selected. A key it doesn't handle gets the
 * answer false.
 */
import { useKeys } from '#/platform/keys';
import { usePlayer } from '../PlayerContext';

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
