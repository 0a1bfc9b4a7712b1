import { type NavigationAction, usePreventRemove } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { applyCustomToast } from '#/components';
import { useText } from '#/localisation';
import { useAppNavigation } from '#/navigation/params';
import { useLatest } from '#/services/latest';
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { isSameSelection, toggle } from './selection';

/** Milliseconds after the last tap. */
const SAVE_DELAY = 500;

type MultiChoiceOptions = {
  chosen: string[];
  /** Resolves with what the viewer reads about it. */
  save: (selection: string[]) => Promise<string | undefined>;
  /** Key of the text after a save that failed. */
  failure: string;
};

/**
 * Ticks at once and saves shortly after the last tap. Whoever leaves before that waits for the save; when it fails
 * the ticks go back and the page stays.
 */
export function useMultiChoice({ chosen, save, failure }: MultiChoiceOptions) {
  const text = useText();
  const navigation = useAppNavigation();
  const latest = useLatest();
  const [selection, setSelection] = useState(chosen);
  const [saved, setSaved] = useState(chosen);
  const [isSaving, setSaving] = useState(false);
  const heldLeave = useRef<NavigationAction>(undefined);
  const isChanged = !isSameSelection(selection, saved);

  const saveNow = async () => {
    setSaving(true);
    try {
      const message = await latest(save(selection));
      setSaved(selection);
      if (heldLeave.current) navigation.dispatch(heldLeave.current);
      else applyCustomToast(message);
    } catch {
      heldLeave.current = undefined;
      setSelection(saved);
      applyCustomToast(text(failure));
    }
    setSaving(false);
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: each tap starts the wait anew
  useEffect(() => {
    if (!isChanged || isSaving) return;
    const timer = setTimeout(saveNow, SAVE_DELAY);
    return () => clearTimeout(timer);
  }, [selection, isChanged, isSaving]);

  usePreventRemove(isChanged, ({ data: { action } }) => {
    // Whoever was signed out has nothing left to save.
    if (!selectIsSignedIn(store.getState())) {
      navigation.dispatch(action);
      return;
    }
    heldLeave.current = action;
    if (!isSaving) saveNow();
  });

  return { selection, isSaving, tap: (item: string) => setSelection(toggle(selection, item)) };
}
