import { useLayoutEffect, useRef } from 'react';
import { focus } from '#/platform/focus/remote';
import type { PlayerModalType } from '#/player/constants';
import { usePlayer } from '#/player/PlayerContext';
import { useField } from '#/utils/observableRecord';
import { OFFER, openerOf, PICTURE, PLAY } from './focusIds';

/**
 * Moves the focus when a panel closes, and when the controls appear or disappear: to the button that opened the panel
 * or, if there is none, to a button of `SkipOffer`, to Play, or to the picture.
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
