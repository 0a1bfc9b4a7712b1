import platformFlags from '#/platform/flags';
import type { PlayerModalType } from './constants';
import type { PlayerControlStore } from './controlStore';
import type { Overlay } from './overlay';

/** Panels are the lists, forms and prompts over the picture. */
export function createPanels(control$: PlayerControlStore, overlay: Overlay, isLive: boolean) {
  let wasPaused = false;

  return {
    openPanel(panel: PlayerModalType) {
      wasPaused = control$.get('isPaused');
      // Live channels and televisions play on behind panels, except behind the question whether somebody still watches.
      const mustPause = panel === 'INACTIVE_PLAYBACK' || !(isLive || platformFlags.isTV);
      control$.assign({ selectedModal: panel, isPaused: wasPaused || mustPause });
      overlay.setOverlayTimeoutHide();
    },
    closePanel() {
      if (control$.get('error')) {
        // Nothing plays after a failure, so closing a form brings back the error prompt with its Retry button.
        control$.set('selectedModal', control$.get('failure'));
        return;
      }
      control$.assign({ selectedModal: 'NONE', isPaused: wasPaused });
      overlay.setOverlayTimeoutShow();
    },
  };
}
