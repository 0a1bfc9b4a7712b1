import { createObservableRecord } from '#/utils/observableRecord';
import { DEFAULT_HIDE_OVERLAY_TIME } from './constants';
import type { PlayerControlStore } from './controlStore';

const ONE_WISH_MILLISECONDS = 300;

/** Shows the controls over the picture, and hides them when nobody needs them: not before it moves. */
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
    if (control$.get('isPaused')) return;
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
    /** How long the controls are seen when nobody touches them. */
    stayFor(time: number) {
      milliseconds = time;
    },
    /** Begins the wait anew, if there is something to hide. */
    keepForAWhile: () => visibility.get('isShown') && setOverlayTimeoutShow(),
    /** For a tap on the picture. A mouse has shown the controls on its way there: that counts as the same wish. */
    toggle() {
      const isWished = Date.now() - shownAt < ONE_WISH_MILLISECONDS;
      if (visibility.get('isShown') && !isWished) setOverlayTimeoutHide();
      else setOverlayTimeoutShow();
    },
  };
}

export type Overlay = ReturnType<typeof createOverlay>;
