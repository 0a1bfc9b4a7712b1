/*
 * Renders a labelled, framed text field whose value, error and password visibility belong to the
 * parent; only the focus state is kept here. Keyboard options are merged with defaults into
 * `inputProps`, which go to a plain `TextInput` or, if `emailLogin` is false, to
 * `CountryCodeInput`. Focus events run through `changeFocus`, which drives the frame, the cursor
 * of the mask and the help text, and informs the parent. A masked password is transparent in the
 * input and drawn as stars by `PasswordMask` above it.
 */
import { lazy, type ReactNode, type Ref, Suspense, useId, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useText } from '#/localisation';
import platformFlags from '#/platform/flags';
import { typedText } from '#/platform/textField';
import { IconButton } from '../buttons/IconButton';
import { AlertText } from '../texts/AlertText';
import { COLORS, colors, FONTS, typography } from '../theme/themeTokens';
import type { CountryCodeInputProps } from './CountryCodeInput';
import { fieldFont, fieldHeight, fieldLength, frameWidth, remoteFrame } from './fieldSizes';
import { PasswordMask } from './PasswordMask';

/** Loaded lazily, because the numbering plans of all countries make this component large. */
const CountryCodeInput = lazy(async () => ({
  default: (await import('./CountryCodeInput')).CountryCodeInput,
}));

/**
 * The options that reach the input through `...keyboard`. An option that isn't picked here is
 * rejected by the type check, and `onFocus` and `onBlur` are absent because the field needs them
 * itself.
 */
type KeyboardOptions = Pick<
  TextInputProps,
  | 'aria-label'
  | 'autoCapitalize'
  | 'autoComplete'
  | 'autoCorrect'
  | 'autoFocus'
  | 'disableFullscreenUI'
  | 'keyboardType'
  | 'maxLength'
  | 'multiline'
  | 'onSubmitEditing'
  | 'placeholder'
  | 'placeholderTextColor'
  | 'returnKeyType'
  | 'textContentType'
>;

export type TextInputBoxProps = KeyboardOptions &
  Partial<Pick<CountryCodeInputProps, 'defaultCode' | 'onChangeNumber'>> & {
    /**
     * Also names the input for screen readers. Without a label the placeholder takes that role.
     */
    label?: string;
    /** Marks the label with a red star. */
    isRequired?: boolean;
    /**
     * The mask and the help text are derived from this value, so the parent has to pass back what
     * `onChangeText` reports.
     */
    value?: string;
    onChangeText?: (text: string) => void;
    /** "password" adds a button that calls `togglePasswordVisibility`. */
    type?: string;
    /**
     * Has an effect only together with the type "password".
     */
    secureTextEntry?: boolean;
    togglePasswordVisibility?: () => void;
    /**
     * Only whether it is truthy counts. The text below the field comes from `errorMessage`, even
     * if this is a string.
     */
    error?: boolean | string;
    errorMessage?: string;
    /** Shown while the field is empty, but only once it has had the focus. */
    helpText?: string;
    editable?: boolean;
    inputStyle?: StyleProp<TextStyle>;
    style?: StyleProp<ViewStyle>;
    /**
     * If it is missing or 0, the height of `styles.frame` applies.
     */
    containerHeight?: number;
    setFocusState?: (hasFocus: boolean) => void;
    showRightIcon?: boolean;
    /**
     * Replaces the eye button, but only if `showRightIcon` is true as well. It is called as a
     * function and not rendered as a component, so hooks inside it would count as hooks of this
     * field.
     */
    rightIconComponent?: () => ReactNode;
    /** False turns the field into one for phone numbers. */
    emailLogin?: boolean;
    ref?: Ref<TextInput>;
  };

export function TextInputBox({
  label = '',
  isRequired = false,
  value = '',
  onChangeText,
  type = 'string',
  secureTextEntry = false,
  togglePasswordVisibility,
  error = false,
  errorMessage = '',
  helpText = '',
  editable = true,
  inputStyle,
  style,
  containerHeight,
  setFocusState,
  showRightIcon = false,
  rightIconComponent,
  emailLogin = true,
  defaultCode,
  onChangeNumber,
  ref,
  ...keyboard
}: TextInputBoxProps) {
  const text = useText();
  const errorId = useId();
  const [hasFocus, setHasFocus] = useState(false);
  const [wasEntered, setEntered] = useState(false);

  const isPassword = type === 'password';
  // Decides four things that have to agree: the transparent text, the hidden caret,
  // `secureTextEntry` and the stars. If only some of them changed, the text would appear twice or
  // not at all.
  const isMasked = isPassword && secureTextEntry;

  const changeFocus = (next: boolean) => {
    setHasFocus(next);
    // `wasEntered` is never reset: if the help text disappeared on blur, a button below it would move while it is being
    // pressed, and the press would miss the button.
    if (next) setEntered(true);
    setFocusState?.(next);
  };

  // The order matters. Defaults come before `...keyboard`, so a caller can override them, for
  // example with `autoFocus={false}`; an option passed explicitly as undefined also replaces its
  // default. What follows the spread can't be overridden.
  const inputProps: TextInputProps = {
    'aria-label': label || keyboard.placeholder,
    autoCapitalize: 'none',
    autoCorrect: false,
    autoFocus: true,
    autoComplete: isPassword ? 'current-password' : undefined,
    ...keyboard,
    ...(!!error && { 'aria-invalid': true, 'aria-describedby': errorId }),
    value,
    onChangeText,
    editable,
    onFocus: () => changeFocus(true),
    onBlur: () => changeFocus(false),
    selectionColor: COLORS.COLOR_FFFFFFE6,
    style: [
      styles.input,
      keyboard.multiline && styles.lines,
      inputStyle,
      typedText(isMasked ? COLORS.TRANSPARENT : COLORS.COLOR_FFFFFF),
    ],
  };

  // Later frame styles win. An error replaces the border and background of the focused frame, and
  // on televisions `remoteFrame` then replaces the red border, so a focused field with an error
  // has a light border there and shows the error by its text and transparent background. The error
  // and the help text share one place, where the error takes precedence.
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
          { height: containerHeight || styles.frame.height },
          hasFocus && styles.focusedFrame,
          !!error && styles.errorFrame,
          hasFocus && remoteFrame,
        ]}
      >
        {emailLogin ? (
          <View style={styles.inputArea}>
            <TextInput
              {...inputProps}
              ref={ref}
              secureTextEntry={isMasked}
              caretHidden={isMasked}
            />
            {isMasked && <PasswordMask length={value.length} hasCursor={hasFocus} />}
          </View>
        ) : (
          <Suspense>
            <CountryCodeInput
              inputProps={inputProps}
              defaultCode={defaultCode}
              onChangeNumber={onChangeNumber}
            />
          </Suspense>
        )}
        {showRightIcon && rightIconComponent
          ? rightIconComponent()
          : isPassword && (
              <IconButton
                icon={secureTextEntry ? 'ShowPassword' : 'HidePassword'}
                label={text(secureTextEntry ? 'show_password' : 'hide_password')}
                color={colors.textMuted}
                size={fieldLength(24)}
                defaultFocusStyle
                onPress={togglePasswordVisibility}
                style={styles.eye}
              />
            )}
      </View>
      {error ? (
        <AlertText id={errorId} style={[styles.message, styles.errorMessage]}>
          {errorMessage}
        </AlertText>
      ) : (
        !!helpText && wasEntered && !value && <Text style={styles.message}>{helpText}</Text>
      )}
    </View>
  );
}

/**
 * `paddingHorizontal` of the input equals the left padding in `PasswordMask`, so that the stars
 * start where the typed text would; change both together. Sizes pass through the helpers of
 * `fieldSizes`, which enlarge them on televisions: a frame height of 50 becomes 95 before it is
 * scaled to the screen.
 */
const styles = StyleSheet.create({
  block: { gap: fieldLength(8) },
  label: {
    ...typography.label,
    fontSize: fieldFont(16),
  },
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
  inputArea: { flex: 1, alignSelf: 'stretch' },
  lines: { paddingVertical: fieldLength(12), textAlignVertical: 'top' },
  input: {
    flex: 1,
    minWidth: 0,
    paddingHorizontal: fieldLength(20),
    fontFamily: FONTS.ROBOTO_REGULAR,
    // Safari on iPhones zooms in when a field with text smaller than 16 gets the focus.
    fontSize: Math.max(16, fieldFont(18)),
  },
  eye: { margin: 0, marginRight: fieldLength(8) },
  message: {
    ...typography.body,
    fontSize: fieldFont(14),
  },
  star: { color: colors.dangerText },
  errorMessage: { color: colors.dangerText },
});
