import { useContext, useEffect, useState } from 'react';
import { createObservableRecord, useField } from '#/utils/observableRecord';
import platformFlags from './flags';
import { LayerContext } from './focus/layers';

/** Milliseconds until a closed dialog is gone for certain. */
const FADE_OUT = 500;

const fading = {};
const screen = createObservableRecord({ dialog: undefined as object | undefined });

/**
 * Whether a dialog may show itself now. Apple's systems show one at a time and drop the next one without a word, even
 * while the one before fades out: here it waits. A dialog inside another one needs no turn.
 */
export function useDialogTurn(isWanted: boolean) {
  const needsTurn = !useContext(LayerContext) && platformFlags.isIOS;
  const [own] = useState({});
  const current = useField(screen, 'dialog');
  const hasTurn = isWanted && current === own;

  useEffect(() => {
    // Of several that wait, another one may have been quicker.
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
