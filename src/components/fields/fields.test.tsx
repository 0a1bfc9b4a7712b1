/*
 * Tests the text, password and code fields together with the hooks that hold their state.
 * Components are rendered in the app wrapper and checked by what is visible or exposed to screen
 * readers. Hooks are run alone, and each change is wrapped in `act` so that the next step reads
 * the state it produced.
 */
import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import { AccessibilityInfo, Platform } from 'react-native';
import { renderInApp } from '../renderInApp';
import { applyCustomToast } from '../toasts/toast';
import { CodeBoxes } from './CodeBoxes';
import { PasswordField } from './PasswordField';
import { TextField } from './TextField';
import { useCodeEntry } from './useCodeEntry';
import { useNewPassword } from './useNewPassword';

test('an empty field shows its hint once it has had the focus, and an error at any time', () => {
  const texts = { label: 'Name', helpText: 'Hint' };
  const { rerender } = renderInApp(<TextField {...texts} />);
  expect(screen.queryByText('Hint')).toBeNull();
  fireEvent(screen.getByLabelText('Name'), 'focus');
  expect(screen.getByText('Hint')).toBeOnTheScreen();
  fireEvent(screen.getByLabelText('Name'), 'blur');
  expect(screen.getByText('Hint')).toBeOnTheScreen();
  rerender(<TextField {...texts} value="A" />);
  expect(screen.queryByText('Hint')).toBeNull();
  // The value is gone again and the field was entered before, so the hint would be due. The error
  // takes its place.
  rerender(<TextField {...texts} error="Too short" />);
  expect(screen.getByRole('alert')).toHaveTextContent('Too short');
  expect(screen.queryByText('Hint')).toBeNull();
  rerender(<TextField {...texts} error="" />);
  expect(screen.queryByText('Too short')).toBeNull();
});

test('iPhones read out errors and toasts', () => {
  const system = jest.replaceProperty(Platform, 'OS', 'ios');
  renderInApp(<TextField label="Name" error="Too short" />);
  applyCustomToast('Saved', 'For this profile');
  // Compares the complete list of calls, so a repeated announcement would fail too.
  expect(jest.mocked(AccessibilityInfo.announceForAccessibility).mock.calls).toEqual([
    ['Too short'],
    ['Saved. For this profile'],
  ]);
  system.restore();
});

test('a hidden password shows a star for each character and can be made visible', () => {
  renderInApp(<PasswordField label="Password" value="Mivo1" />);
  // The mask is `aria-hidden`, so the query has to include hidden elements. "Mivo1" has five
  // characters and gives five stars.
  expect(screen.getByText('*****', { includeHiddenElements: true })).toBeOnTheScreen();
  fireEvent.press(screen.getByLabelText('Show password'));
  expect(screen.queryByText('*****', { includeHiddenElements: true })).toBeNull();
  expect(screen.getByLabelText('Password')).toHaveProp('secureTextEntry', false);
});

// "12a" contains a non-digit: "ignore" returns early and keeps "12", "clear" empties the entry,
// and "accept" stores all three characters, which is within the default length of 6.
test.each([
  ['ignore', '12'],
  ['clear', ''],
  ['accept', '12a'],
] as const)('a letter after "12" with `nonDigits: "%s"` gives "%s"', (nonDigits, code) => {
  const { result } = renderHook(() => useCodeEntry({ nonDigits }));
  act(() => result.current.boxes.onChangeText('12'));
  act(() => result.current.boxes.onChangeText('12a'));
  expect(result.current.code).toBe(code);
});

/**
 * `CodeBoxes` gets its state from a hook, which needs a component to run in.
 */
function Pin() {
  const entry = useCodeEntry({ length: 4 });
  return <CodeBoxes entry={entry} label="PIN" masked />;
}

test('the digits of a PIN are neither shown nor read out', () => {
  renderInApp(<Pin />);
  fireEvent.changeText(screen.getByLabelText('PIN'), '12');
  expect(screen.getAllByText('*', { includeHiddenElements: true })).toHaveLength(2);
  expect(screen.getByLabelText('PIN')).toHaveProp('secureTextEntry', true);
});

test('a complete code is reported once, and typing replaces an automatically filled code', () => {
  const onComplete = jest.fn();
  const { result } = renderHook(() => useCodeEntry({ length: 4, onComplete }));
  // `result.current` is read anew for each text, because `onChangeText` compares with the text of
  // its own render. Only "1234" reaches the length of 4.
  for (const text of ['1', '12', '123', '1234']) act(() => result.current.boxes.onChangeText(text));
  expect(onComplete.mock.calls).toEqual([['1234']]);
  act(() => result.current.clear());
  // `fill` changes `code` but not `typed`, which is still empty after `clear`. The "5" is
  // therefore taken as the whole new code and not added to "9876".
  act(() => result.current.fill('9876'));
  expect(result.current.isComplete).toBe(true);
  act(() => result.current.boxes.onChangeText('5'));
  expect(result.current.code).toBe('5');
});

test('a code field requests the focus, unless the viewer is typing in the field beside it', () => {
  // Has to precede `renderHook`, because the effect starts its timer on mount.
  jest.useFakeTimers();
  const focusOf = (isOtherFocused: boolean) => {
    const { result } = renderHook(() => {
      const beside = useCodeEntry();
      return { beside, entry: useCodeEntry({ focusAfter: 400, beside }) };
    });
    const focus = jest.fn();
    const { beside, entry } = result.current;
    // No `TextInput` is rendered here, so the refs are filled by hand. This works after mounting
    // because the timer reads `current` only when it fires.
    Object.assign(beside.boxes.input, { current: { isFocused: () => isOtherFocused } });
    Object.assign(entry.boxes.input, { current: { focus } });
    jest.advanceTimersByTime(400);
    return focus;
  };
  expect(focusOf(true)).not.toHaveBeenCalled();
  expect(focusOf(false)).toHaveBeenCalled();
  jest.useRealTimers();
});

test('a new password is accepted when it has 8 to 12 characters and was typed twice', () => {
  const { result } = renderHook(useNewPassword);
  // Without a confirmation the one typed earlier stays, as when a viewer returns to the first
  // field.
  const type = (password: string, confirmation?: string) => {
    act(() => result.current.fields.onChangePassword(password));
    if (confirmation !== undefined) {
      act(() => result.current.fields.onChangeConfirmPassword(confirmation));
    }
    return [result.current.isGood, result.current.fields.errors];
  };
  const wrongLength = { password: 'password_length' };
  // 7 and 13 characters lie just outside the limits. Both entries match, so the length is the only
  // error.
  expect(type('1234567', '1234567')).toEqual([false, wrongLength]);
  expect(type('1234567890123', '1234567890123')).toEqual([false, wrongLength]);
  // Exactly 8 characters, among them a space and a dollar sign, which are allowed.
  expect(type('a b$5678', 'a b$5678')).toEqual([true, {}]);
  // The confirmation is still "a b$5678", so the ninth character causes a mismatch. Typing the old
  // password again resolves it.
  expect(type('a b$56789')).toEqual([false, { confirmation: 're_password_error' }]);
  expect(type('a b$5678')).toEqual([true, {}]);
  // An empty password isn't good, but it reports no error either, although the confirmation is
  // still filled.
  expect(type('')).toEqual([false, {}]);
});
