import { isScreenReaderOn } from '#/platform/screenReader';
import { createObservableRecord } from '#/utils/observableRecord';
import { DEFAULT_HIDE_OVERLAY_TIME } from './constants';
import type { PlayerControlStore } from './controlStore';

const CLICK_AFTER_MOVE_MILLISECONDS = 300;

/**
 * Shows the controls and hides them again after a timeout, except while playback is paused or a screen reader is on.
 */
export function createOverlay(control$: PlayerControlStore) {
  const visibility = createObservableRecord({ isShown: false });
  let timer: ReturnType<typeof setTimeout> | undefined;
  let milliseconds = DEFAULT_HIDE_OVERLAY_TIME;
  let shownAt = 0;

  const clearOverlayTimer = () => clearTimeout(timer);

  function setOverlayTimeoutHide() {
    clearOverlayTimer();
    visibility.set('isShown', false);
  }

  function setOverlayTimeoutShow() {
    clearOverlayTimer();
    if (!visibility.get('isShown')) shownAt = Date.now();
    visibility.set('isShown', true);
    if (control$.get('isPaused') || isScreenReaderOn()) return;
    timer = setTimeout(setOverlayTimeoutHide, milliseconds);
  }

  control$.onChange('isPaused', (isPaused) => {
    if (isPaused || visibility.get('isShown')) setOverlayTimeoutShow();
  });

  return {
    visibility,
    clearOverlayTimer,
    setOverlayTimeoutHide,
    setOverlayTimeoutShow,
    /** Sets the timeout after which the controls are hidden, in milliseconds. */
    stayFor(time: number) {
      milliseconds = time;
    },
    keepForAWhile: () => visibility.get('isShown') && setOverlayTimeoutShow(),
    /**
     * Called by a tap or click on the picture. Moving the mouse onto the picture already shows the controls, and the
     * click that follows must not hide them again.
     */
    toggle() {
      const wasJustShown = Date.now() - shownAt < CLICK_AFTER_MOVE_MILLISECONDS;
      if (visibility.get('isShown') && !wasJustShown) setOverlayTimeoutHide();
      else setOverlayTimeoutShow();
    },
  };
}

export type Overlay = ReturnType<typeof createOverlay>;
