import { useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import platformFlags from '#/platform/flags';
import { typedText } from '#/platform/textField';
import { COLORS, colors, FONTS, typography } from '../theme/themeTokens';
import { BlinkingCursor } from './BlinkingCursor';
import { frameWidth, normalize, normalizeFont, normalizeHeight, remoteFrame } from './scaling';
import type { CodeEntry } from './useCodeEntry';

type CodeBoxesProps = {
  entry: CodeEntry;
  /** What the code is, for those who don't see the boxes. */
  label: string;
  error?: boolean;
  /** Stars in place of the characters. */
  masked?: boolean;
  /** Letters too; without it the digits pad opens. */
  letters?: boolean;
  /** Runs when the row is touched: some forms then forget their error. */
  onTouch?: () => void;
  onSubmitEditing?: () => void;
};

/** A box for each character. The field that takes the typing lies over the whole row and can't be seen. */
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
        // A full row is left by the arrow keys: its last box then shows where they are.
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
        keyboardType={letters ? 'default' : 'number-pad'}
        // Phones offer the code of a message that has just come.
        autoComplete={masked || letters ? 'off' : 'one-time-code'}
        autoCorrect={false}
        caretHidden
        style={[styles.input, typedText(COLORS.TRANSPARENT)]}
      />
    </View>
  );
}

const boxSize = platformFlags.isTab ? normalize(60) : normalize(47);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: normalize(8) },
  box: {
    flexShrink: 1,
    width: boxSize,
    height: platformFlags.isTab ? boxSize : normalizeHeight(50),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: frameWidth,
    borderColor: colors.transparent,
    borderRadius: normalize(8),
    backgroundColor: colors.surface,
  },
  cursorBox: { borderColor: COLORS.COLOR_667283, ...remoteFrame },
  errorBox: { borderColor: colors.danger },
  character: {
    ...typography.title,
    fontSize: normalizeFont(22),
  },
  cursor: { position: 'absolute', fontFamily: FONTS.ROBOTO_REGULAR },
  input: { ...StyleSheet.absoluteFill, fontSize: 16 },
});
