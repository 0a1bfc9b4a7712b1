import { useEffect, useRef, useState } from 'react';
import { Keyboard, type TextInput } from 'react-native';

type CodeEntryOptions = {
  length?: number;
  /** What a typed letter does: "ignore" does nothing, "clear" empties the entry, "accept" adds the letter. */
  nonDigits?: 'ignore' | 'clear' | 'accept';
  /** Milliseconds after which the entry requests the focus. */
  focusAfter?: number;
  /** Another entry on the same page. `focusAfter` doesn't take the focus away from it. */
  beside?: CodeEntry;
  onComplete?: (code: string) => void;
  onEmpty?: () => void;
};

/** The state of a one-time code or PIN while it is typed. `CodeBoxes` renders it. */
export function useCodeEntry({
  length = 6,
  nonDigits = 'ignore',
  focusAfter,
  beside,
  onComplete,
  onEmpty,
}: CodeEntryOptions = {}) {
  const input = useRef<TextInput>(null);
  const [code, setCode] = useState('');
  // The text of the hidden `TextInput`. It differs from `code` after `fill`, so that the next typed character starts a
  // new code.
  const [typed, setTyped] = useState('');

  const take = (next: string) => {
    setTyped(next);
    setCode(next);
  };

  const onChangeText = (text: string) => {
    // A code that is pasted from a message may contain spaces or hyphens.
    const next = text.replace(/[\s-]/g, '').slice(0, length);
    if (next === typed) return;
    if (/\D/.test(next) && nonDigits !== 'accept') {
      if (nonDigits === 'clear') take('');
      return;
    }
    take(next);
    if (next.length === length) onComplete?.(next);
    if (!next) onEmpty?.();
  };

  const other = beside?.boxes.input;
  useEffect(() => {
    if (focusAfter === undefined) return;
    const timer = setTimeout(() => {
      if (!other?.current?.isFocused()) input.current?.focus();
    }, focusAfter);
    return () => clearTimeout(timer);
  }, [focusAfter, other]);

  useEffect(() => {
    const subscription = Keyboard.addListener('keyboardDidHide', () => input.current?.blur());
    return () => subscription.remove();
  }, []);

  return {
    code,
    isComplete: code.length === length,
    clear: () => take(''),
    focus: () => input.current?.focus(),
    /** Shows a code that comes from a link. The viewer can submit it, or type another one in its place. */
    fill: setCode,
    boxes: { input, length, code, typed, onChangeText },
  };
}

export type CodeEntry = ReturnType<typeof useCodeEntry>;
