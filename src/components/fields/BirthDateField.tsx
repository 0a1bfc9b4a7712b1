/*
 * Edits a birth date in three digit boxes that act as one field. The component keeps no text of
 * its own: `change` cleans what was typed and hands a whole new `DateParts` to the parent, which
 * has to pass it back as `value`. The parent also judges the date and reports the result with
 * `hasError`.
 */
import { type Ref, useId, useImperativeHandle, useRef } from 'react';
import { StyleSheet, Text, type TextInput, View } from 'react-native';
import { useText } from '#/localisation';
import type { DateParts } from '#/utils/birthDate';
import { AlertText } from '../texts/AlertText';
import { normalize } from '../theme/scaling';
import { COLORS, colors, typography } from '../theme/themeTokens';
import { TextField } from './TextField';
import { useCalmError } from './useCalmError';

interface BirthDateFieldProps {
  label?: string;
  value: DateParts;
  onChange: (value: DateParts) => void;
  hasError: boolean;
  autoFocus?: boolean;
  onSubmitEditing?: () => void;
  /** Lets the form focus the first of the three boxes. */
  ref?: Ref<Pick<TextInput, 'focus'>>;
}

/**
 * This order sets both the order of the boxes and the path of the focus.
 */
const parts = ['day', 'month', 'year'] as const;
/**
 * Used as each box's `maxLength` and to tell when it is full.
 */
const lengths = { day: 2, month: 2, year: 4 };

/** When a box is full, the next box gets the focus. */
export function BirthDateField({
  label,
  value,
  onChange,
  hasError,
  autoFocus = false,
  onSubmitEditing,
  ref,
}: BirthDateFieldProps) {
  const text = useText();
  const errorId = useId();
  const error = useCalmError(hasError ? 'dob_error' : '');
  const inputs = useRef<Partial<Record<keyof DateParts, TextInput | null>>>({});

  // Looks up the day box at the time of the call, so the handle works however often the inputs are
  // attached again.
  useImperativeHandle(ref, () => ({ focus: () => inputs.current.day?.focus() }));

  const change = (part: keyof DateParts, typed: string) => {
    const digits = typed.replace(/\D/g, '');
    onChange({ ...value, [part]: digits });
    // `value` still holds the text from before this change, so only growing text moves the focus.
    // Going from "1" to "12" in the day box leads to the month, but replacing "12" with "13"
    // doesn't.
    const isFull = digits.length === lengths[part] && digits.length > value[part].length;
    // Undefined after the year, so the focus stays there.
    const next = parts[parts.indexOf(part) + 1];
    if (isFull && next) inputs.current[next]?.focus();
  };

  // The group refers to `errorId` only while the error text with that id is rendered.
  return (
    <View
      role="group"
      aria-label={label}
      {...(!!error && { 'aria-describedby': errorId })}
      style={styles.block}
    >
      {!!label && <Text style={styles.label}>{label}</Text>}
      <View style={styles.row}>
        {parts.map((part) => (
          <TextField
            key={part}
            ref={(input) => {
              inputs.current[part] = input;
            }}
            placeholder={text(part)}
            placeholderTextColor={COLORS.COLOR_FFFFFF80}
            value={value[part]}
            onChangeText={(typed) => change(part, typed)}
            maxLength={lengths[part]}
            keyboardType="number-pad"
            autoFocus={autoFocus && part === 'day'}
            autoComplete={`birthdate-${part}`}
            onSubmitEditing={onSubmitEditing}
            inputStyle={styles.input}
            style={part === 'year' ? styles.year : styles.part}
          />
        ))}
      </View>
      {!!error && (
        <AlertText id={errorId} style={styles.error}>
          {text(error)}
        </AlertText>
      )}
    </View>
  );
}

/**
 * The year box takes 1.3 shares of the row's width against 1 for the others, which gives its four
 * digits more room.
 */
const styles = StyleSheet.create({
  block: { gap: normalize(8) },
  label: typography.label,
  row: { flexDirection: 'row', gap: normalize(8) },
  input: { paddingHorizontal: normalize(12) },
  part: { flex: 1 },
  year: { flex: 1.3 },
  error: {
    ...typography.hint,
    color: colors.dangerText,
  },
});
