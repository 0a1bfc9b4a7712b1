import { useEffect, useRef, useState } from 'react';
import { Keyboard, type TextInput } from 'react-native';

type CodeEntryOptions = {
  length?: number;
  /** What a text with anything but digits does: it is not taken, it empties the entry, or it is welcome. */
  nonDigits?: 'ignore' | 'clear' | 'accept';
  /** Milliseconds after which the entry takes the focus by itself. */
  focusAfter?: number;
  /** Another entry, which keeps the focus when somebody is in it by then. */
  beside?: CodeEntry;
  /** Runs each time the code has all its characters. */
  onComplete?: (code: string) => void;
  /** Runs when the viewer empties the entry: the moment to forget an error. */
  onEmpty?: () => void;
};

/** A one-time code or PIN as it is typed. `CodeBoxes` draws it. */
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
  // Differs from the code after `fill`: whoever types then starts anew.
  const [typed, setTyped] = useState('');

  const take = (next: string) => {
    setTyped(next);
    setCode(next);
  };

  const onChangeText = (text: string) => {
    // Messages write codes in groups.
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
    /** Shows a code that came from elsewhere. */
    fill: setCode,
    boxes: { input, length, code, typed, onChangeText },
  };
}

export type CodeEntry = ReturnType<typeof useCodeEntry>;
