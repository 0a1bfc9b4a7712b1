/*
 * Closes the open panel after a time without key presses. The wait starts on mounting, starts
 * again with each key, and is cancelled on unmounting, so it can't close a panel that opens later.
 */
import { useEffect, useState } from 'react';
import { useRemote } from '#/platform/focus/remote';
import { isScreenReaderOn } from '#/platform/screenReader';
import { DEFAULT_HIDE_OVERLAY_TIME } from '#/player/constants';
import { usePlayer } from '#/player/PlayerContext';
import { debounce } from '#/utils/timing';

export function useIdleClose() {
  const { closePanel } = usePlayer();
  // The screen reader is checked when the time is up, and while it is on the panel stays open.
  const close = () => isScreenReaderOn() || closePanel();
  const [closeLater] = useState(() => debounce(close, DEFAULT_HIDE_OVERLAY_TIME));
  useEffect(() => {
    closeLater();
    return closeLater.cancel;
  }, [closeLater]);
  useRemote(closeLater, () => {
    closeLater();
    return false;
  });
}
