import platformFlags from '#/platform/flags';
import type { PlayerModalType } from './constants';
import type { PlayerControlStore } from './controlStore';
import type { Overlay } from './overlay';

/** Opens and closes the lists, forms and questions over the picture. A panel may pause playback until it is closed. */
export function createPanels(control$: PlayerControlStore, overlay: Overlay, isLive: boolean) {
  let wasPaused = false;

  return {
    openPanel(panel: PlayerModalType) {
      wasPaused = control$.get('isPaused');
      // Playback goes on behind a panel on live channels, and on televisions, where most of the picture stays visible.
      // Only the question whether somebody still watches pauses it everywhere.
      const isHeld = panel === 'INACTIVE_PLAYBACK' || !(isLive || platformFlags.isTV);
      control$.assign({ selectedModal: panel, isPaused: wasPaused || isHeld });
      overlay.setOverlayTimeoutHide();
    },
    closePanel() {
      if (control$.get('error')) {
        // Nothing plays after a failure, so the error prompt has to come back.
        control$.set('selectedModal', control$.get('failure'));
        return;
      }
      control$.assign({ selectedModal: 'NONE', isPaused: wasPaused });
      overlay.setOverlayTimeoutShow();
    },
  };
}
