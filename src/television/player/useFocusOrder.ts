import { useLayoutEffect, useRef } from 'react';
import { focus } from '#/platform/focus/remote';
import type { PlayerModalType } from '#/player/constants';
import { usePlayer } from '#/player/PlayerContext';
import { useField } from '#/utils/observableRecord';
import { OFFER, openerOf, PICTURE, PLAY } from './focusIds';

/** Moves the focus when a panel closes, and when the controls appear or disappear. */
export function useFocusOrder(areControlsShown: boolean) {
  const panel = useField(usePlayer().control$, 'selectedModal');
  const closed = useRef<PlayerModalType>('NONE');

  useLayoutEffect(() => {
    if (panel !== 'NONE') {
      closed.current = panel;
      return;
    }
    const places = [openerOf(closed.current), OFFER, areControlsShown ? PLAY : PICTURE];
    // Focuses the first of these elements that exists.
    places.some(focus);
    closed.current = 'NONE';
  }, [panel, areControlsShown]);
}
