import { type ReactNode, useId, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import platformFlags from '#/platform/flags';
import { typedText } from '#/platform/textField';
import { AlertText } from '../texts/AlertText';
import { COLORS, colors, FONTS, textSizes, typography } from '../theme/themeTokens';
import { fieldHeight, fieldLength, frameWidth, remoteFrame } from './fieldSizes';

export type FieldProps = Omit<TextInputProps, 'children' | 'style' | 'onFocus' | 'onBlur'> & {
  label?: string;
  /** Marks the label with a red star. */
  isRequired?: boolean;
  /** Shown below the field, which then has a red border. */
  error?: string;
  /** Shown while the field is empty, but only once it has had the focus. */
  helpText?: string;
  height?: number;
  style?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  /** Shown at the right end of the field, for example a button that clears it. */
  end?: ReactNode;
};

type FieldFrameProps = FieldProps & {
  /** Renders the input. `input` contains its props. */
  children: (input: TextInputProps & { value: string }, hasFocus: boolean) => ReactNode;
};

/** What all fields have in common: a label, a border, and an error or a help text. */
export function FieldFrame({
  label,
  isRequired = false,
  value = '',
  error,
  helpText,
  height = styles.frame.height,
  style,
  inputStyle,
  end,
  children,
  ...options
}: FieldFrameProps) {
  const errorId = useId();
  const [hasFocus, setHasFocus] = useState(false);
  const [wasEntered, setEntered] = useState(false);

  const input = {
    'aria-label': label || options.placeholder,
    autoCapitalize: 'none' as const,
    autoCorrect: false,
    autoFocus: true,
    selectionColor: COLORS.COLOR_FFFFFFE6,
    ...options,
    value,
    ...(!!error && { 'aria-invalid': true, 'aria-describedby': errorId }),
    onFocus() {
      setHasFocus(true);
      // Never reset: if the help text disappeared on blur, a button below it would move while it is being pressed, and
      // the press would miss the button.
      setEntered(true);
    },
    onBlur: () => setHasFocus(false),
    style: [
      styles.input,
      options.multiline && styles.lines,
      inputStyle,
      typedText(COLORS.COLOR_FFFFFF),
    ],
  };

  return (
    <View style={[styles.block, style]}>
      {!!label && (
        <Text style={styles.label}>
          {label}
          {isRequired && <Text style={styles.star}> *</Text>}
        </Text>
      )}
      <View
        style={[
          styles.frame,
          { height },
          hasFocus && styles.focusedFrame,
          !!error && styles.errorFrame,
          hasFocus && remoteFrame,
        ]}
      >
        {children(input, hasFocus)}
        {end}
      </View>
      {error ? (
        <AlertText id={errorId} style={[styles.message, styles.errorMessage]}>
          {error}
        </AlertText>
      ) : (
        !!helpText && wasEntered && !value && <Text style={styles.message}>{helpText}</Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: fieldLength(8) },
  label: typography.label,
  frame: {
    height: platformFlags.isTab ? fieldLength(50) : fieldHeight(50),
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: frameWidth,
    borderRadius: 6,
    borderColor: colors.transparent,
    backgroundColor: colors.surface,
    overflow: 'hidden',
  },
  focusedFrame: {
    borderColor: COLORS.COLOR_51617B,
    backgroundColor: colors.surfaceHigh,
  },
  errorFrame: { borderColor: colors.danger, backgroundColor: colors.transparent },
  lines: { paddingVertical: fieldLength(12), textAlignVertical: 'top' },
  input: {
    flex: 1,
    alignSelf: 'stretch',
    minWidth: 0,
    paddingHorizontal: fieldLength(20),
    fontFamily: FONTS.ROBOTO_REGULAR,
    // Safari on iPhones zooms in when a field with text smaller than 16 gets the focus.
    fontSize: Math.max(16, textSizes.regular),
  },
  message: {
    ...typography.hint,
    color: colors.textSoft,
  },
  star: { color: colors.dangerText },
  errorMessage: { color: colors.dangerText },
});
