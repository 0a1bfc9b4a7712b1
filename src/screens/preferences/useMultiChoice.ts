import { type NavigationAction, usePreventRemove } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { applyCustomToast, refusalToast } from '#/components';
import { useText } from '#/localisation';
import { useAppNavigation } from '#/navigation/params';
import { useLatest } from '#/services/fetching/latest';
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { isSameSelection, toggle } from './selection';

/** Milliseconds between the last tap and the request, so that several quick taps are saved by a single request. */
const SAVE_DELAY = 500;

type MultiChoiceOptions = {
  chosen: string[];
  /** Resolves with the backend's message for the viewer. */
  save: (selection: string[]) => Promise<string | undefined>;
  /** Text key of the message after a failed save. */
  failure: string;
};

/**
 * Saves the selection shortly after the last tap. Leaving the page waits for the save. If saving fails, the page stays
 * open and shows the former selection again.
 */
export function useMultiChoice({ chosen, save, failure }: MultiChoiceOptions) {
  const text = useText();
  const navigation = useAppNavigation();
  const latest = useLatest();
  const [selection, setSelection] = useState(chosen);
  const [saved, setSaved] = useState(chosen);
  const [isSaving, setSaving] = useState(false);
  const [isLeaving, setLeaving] = useState(false);
  const newest = useRef(chosen);
  const heldLeave = useRef<NavigationAction>(undefined);
  const isChanged = !isSameSelection(selection, saved);

  const show = (next: string[]) => {
    newest.current = next;
    setSelection(next);
  };

  const saveNow = async () => {
    setSaving(true);
    let kept = saved;
    let tellOutcome = () => {};
    while (!isSameSelection(newest.current, kept)) {
      const sent = newest.current;
      try {
        const message = await latest(save(sent));
        kept = sent;
        tellOutcome = () => applyCustomToast(message);
      } catch {
        if (newest.current !== sent) continue;
        heldLeave.current = undefined;
        show(kept);
        tellOutcome = () => refusalToast(text(failure));
      }
    }
    setSaved(kept);
    setSaving(false);
    setLeaving(false);
    if (heldLeave.current) navigation.dispatch(heldLeave.current);
    else tellOutcome();
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: each tap restarts the timer
  useEffect(() => {
    if (!isChanged || isSaving) return;
    const timer = setTimeout(saveNow, SAVE_DELAY);
    return () => clearTimeout(timer);
  }, [selection, isChanged, isSaving]);

  usePreventRemove(isChanged || isSaving, ({ data: { action } }) => {
    // After a sign-out there is nothing left to save, so the page may close.
    if (!selectIsSignedIn(store.getState())) {
      navigation.dispatch(action);
      return;
    }
    heldLeave.current = action;
    setLeaving(true);
    if (!isSaving) saveNow();
  });

  return { selection, isLeaving, tap: (item: string) => show(toggle(newest.current, item)) };
}
