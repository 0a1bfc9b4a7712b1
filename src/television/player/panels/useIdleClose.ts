import { useEffect, useState } from 'react';
import { useRemote } from '#/platform/focus/remote';
import { DEFAULT_HIDE_OVERLAY_TIME } from '#/player/constants';
import { usePlayer } from '#/player/PlayerContext';
import { debounce } from '#/utils/timing';

export function useIdleClose() {
  const { closePanel } = usePlayer();
  const [closeLater] = useState(() => debounce(closePanel, DEFAULT_HIDE_OVERLAY_TIME));
  useEffect(() => {
    closeLater();
    return closeLater.cancel;
  }, [closeLater]);
  useRemote(closeLater, () => {
    closeLater();
    return false;
  });
}
