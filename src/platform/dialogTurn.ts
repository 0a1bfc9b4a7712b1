import { useContext, useEffect, useState } from 'react';
import { createObservableRecord, useField } from '#/utils/observableRecord';
import platformFlags from './flags';
import { LayerContext } from './focus/layers';

/** Milliseconds after which a closed dialog has certainly disappeared. */
const FADE_OUT = 500;

const fading = {};
const screen = createObservableRecord({ dialog: undefined as object | undefined });

/**
 * Returns whether a dialog may open now. On iOS it has to wait until the previous dialog has faded out, or iOS would
 * silently drop it. Dialogs inside another dialog needn't wait.
 */
export function useDialogTurn(isWanted: boolean) {
  const needsTurn = !useContext(LayerContext) && platformFlags.isIOS;
  const [own] = useState({});
  const current = useField(screen, 'dialog');
  const hasTurn = isWanted && current === own;

  useEffect(() => {
    // Reads `dialog` again, because another waiting dialog may have taken its turn since this render.
    if (needsTurn && isWanted && !current && !screen.get('dialog')) screen.set('dialog', own);
  }, [needsTurn, isWanted, current, own]);

  useEffect(() => {
    if (!hasTurn) return;
    return () => {
      screen.set('dialog', fading);
      setTimeout(() => screen.set('dialog', undefined), FADE_OUT);
    };
  }, [hasTurn]);

  return needsTurn ? hasTurn : isWanted;
}
