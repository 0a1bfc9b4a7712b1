import platformFlags from '#/platform/flags';
import type { PlayerModalType } from './constants';
import type { PlayerControlStore } from './controlStore';
import type { Overlay } from './overlay';

/** The lists, forms and questions over the picture: one at a time, and then all is as it was before. */
export function createPanels(control$: PlayerControlStore, overlay: Overlay, isLive: boolean) {
  let wasPaused = false;

  return {
    openPanel(panel: PlayerModalType) {
      wasPaused = control$.get('isPaused');
      // What is on air waits for nobody, and lists leave most of a television's picture free.
      const isHeld = panel === 'INACTIVE_PLAYBACK' || !(isLive || platformFlags.isTV);
      control$.assign({ selectedModal: panel, isPaused: wasPaused || isHeld });
      overlay.setOverlayTimeoutHide();
    },
    closePanel() {
      if (control$.get('error')) {
        // Back to the prompt that says why nothing plays.
        control$.set('selectedModal', control$.get('failure'));
        return;
      }
      control$.assign({ selectedModal: 'NONE', isPaused: wasPaused });
      overlay.setOverlayTimeoutShow();
    },
  };
}
