import { useKeys } from '#/platform/keys';
import { usePlayer } from '../PlayerContext';

/** The keys of a control. They rest while a panel is open. */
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
