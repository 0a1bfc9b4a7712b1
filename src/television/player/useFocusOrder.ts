import { useLayoutEffect, useRef } from 'react';
import { focus } from '#/platform/focus/remote';
import type { PlayerModalType } from '#/player/constants';
import { usePlayer } from '#/player/PlayerContext';
import { useField } from '#/utils/observableRecord';
import { OFFER, openerOf, PICTURE, PLAY } from './focusIds';

/**
 * Whatever opens over the picture takes the focus. When a panel closes, the control that opened it has the focus
 * again; otherwise it goes to what is offered, or to play and pause.
 */
export function useFocusOrder(areControlsShown: boolean) {
  const panel = useField(usePlayer().control$, 'selectedModal');
  const closed = useRef<PlayerModalType>('NONE');

  useLayoutEffect(() => {
    if (panel !== 'NONE') {
      closed.current = panel;
      return;
    }
    const places = [openerOf(closed.current), OFFER, areControlsShown ? PLAY : PICTURE];
    places.some(focus);
    closed.current = 'NONE';
  }, [panel, areControlsShown]);
}
