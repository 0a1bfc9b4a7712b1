import { useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import platformFlags from '#/platform/flags';
import { NO_SUGGESTION, typedText } from '#/platform/textField';
import { COLORS, colors, FONTS, typography } from '../theme/themeTokens';
import { BlinkingCursor } from './BlinkingCursor';
import { fieldHeight, fieldLength, frameWidth, remoteFrame } from './fieldSizes';
import type { CodeEntry } from './useCodeEntry';

type CodeBoxesProps = {
  entry: CodeEntry;
  /** Only for screen readers. */
  label: string;
  error?: boolean;
  masked?: boolean;
  /** Opens the full keyboard of a phone instead of the one for digits. */
  letters?: boolean;
  onTouch?: () => void;
  onSubmitEditing?: () => void;
};

/** The boxes only display the code. An invisible `TextInput` that covers the boxes receives the typed text. */
export function CodeBoxes({
  entry,
  label,
  error,
  masked,
  letters,
  onTouch,
  onSubmitEditing,
}: CodeBoxesProps) {
  const { input, length, code, typed, onChangeText } = entry.boxes;
  const [hasFocus, setHasFocus] = useState(false);

  const noticeTouch = () => {
    onTouch?.();
    return false;
  };

  return (
    <View onStartShouldSetResponderCapture={noticeTouch} style={styles.row}>
      {Array.from({ length }, (_, index) => {
        const isCursorHere = hasFocus && index === typed.length;
        // When all boxes are full, the last box is highlighted, to show that the row still has the focus.
        const isLit = hasFocus && index === Math.min(typed.length, length - 1);
        const character = code[index];
        return (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: the boxes never change places
            key={index}
            aria-hidden
            style={[styles.box, isLit && styles.cursorBox, error && styles.errorBox]}
          >
            {isCursorHere && <BlinkingCursor style={[styles.character, styles.cursor]} />}
            {!!character && <Text style={styles.character}>{masked ? '*' : character}</Text>}
          </View>
        );
      })}
      <TextInput
        ref={input}
        aria-label={label}
        {...(error && { 'aria-invalid': true })}
        value={typed}
        onChangeText={onChangeText}
        onSubmitEditing={onSubmitEditing}
        onFocus={() => setHasFocus(true)}
        onBlur={() => setHasFocus(false)}
        // Without this flag screen readers would say the digits of a PIN aloud.
        secureTextEntry={masked}
        keyboardType={letters ? 'default' : 'number-pad'}
        // With "one-time-code" phones suggest the code from a text message that has just arrived.
        autoComplete={masked ? NO_SUGGESTION : letters ? 'off' : 'one-time-code'}
        autoCorrect={false}
        caretHidden
        style={[styles.input, typedText(COLORS.TRANSPARENT)]}
      />
    </View>
  );
}

const boxSize = platformFlags.isTab ? fieldLength(60) : fieldLength(47);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: fieldLength(8) },
  box: {
    flexShrink: 1,
    width: boxSize,
    height: platformFlags.isTab ? boxSize : fieldHeight(50),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: frameWidth,
    borderColor: colors.transparent,
    borderRadius: fieldLength(8),
    backgroundColor: colors.surface,
  },
  cursorBox: { borderColor: COLORS.COLOR_667283, ...remoteFrame },
  errorBox: { borderColor: colors.danger },
  character: typography.title,
  cursor: { position: 'absolute', fontFamily: FONTS.ROBOTO_REGULAR },
  input: { ...StyleSheet.absoluteFill, fontSize: 16 },
});
