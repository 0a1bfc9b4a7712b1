/*
 * Draws a card with one place per digit and lays a text field over the places. What is typed goes
 * through `changeCardNumber` to `onChange`; the parent stores the number and passes it back as
 * `value`, from which the places are drawn. The component itself keeps only the focus, which
 * decides whether a cursor shows.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { AppLogo, COLORS, colors, FONTS, normalize, textSizes } from '#/components';
import { BlinkingCursor } from '#/components/fields/BlinkingCursor';
import { useText } from '#/localisation';
import { typedText } from '#/platform/textField';
import { changeCardNumber, SMART_CARD_LENGTH } from './cardNumber';

type SmartCardNumberInputProps = {
  value: string;
  onChange: (number: string) => void;
  /**
   * Called by the keyboard's submit key whatever the length of `value`, so the parent has to judge
   * whether the number is complete.
   */
  onSubmit: () => void;
};

/** The number is printed on cards in groups of 2, 4, 4 and 2. */
const groupStarts = [2, 6, 10];

/** Looks like the printed card. The real text field is transparent and covers the digits. */
export function SmartCardNumberInput({ value, onChange, onSubmit }: SmartCardNumberInputProps) {
  const text = useText();
  // The field's own caret is hidden, as it wouldn't line up with the drawn places. The focus is
  // tracked to draw a cursor instead.
  const [hasFocus, setFocus] = useState(false);
  return (
    <LinearGradient
      colors={[COLORS.COLOR_F2F2F7, COLORS.COLOR_C9D0E7]}
      end={{ x: 1, y: 1 }}
      style={styles.card}
    >
      <View style={styles.logoPlate}>
        <AppLogo style={styles.logo} />
      </View>
      <Text style={styles.caption}>{text('enter_12_digit')}</Text>
      <View style={styles.row}>
        {Array.from({ length: SMART_CARD_LENGTH }, (_, index) => {
          // The cursor stands at the next free place: after 3 digits at index 3, the fourth place.
          // With all places filled, `value.length` is past the last index and no cursor shows.
          const isCursorHere = hasFocus && index === value.length;
          // Hidden from screen readers, which would otherwise read single digits besides the
          // labelled field. Places past the end of `value` stay empty, since `value[index]` is
          // undefined there.
          return (
            <View
              // biome-ignore lint/suspicious/noArrayIndexKey: the places never change
              key={index}
              aria-hidden
              style={[
                styles.place,
                groupStarts.includes(index) && styles.groupStart,
                isCursorHere && styles.cursorPlace,
              ]}
            >
              {isCursorHere && <BlinkingCursor style={styles.digit} />}
              <Text style={styles.digit}>{value[index]}</Text>
            </View>
          );
        })}
        <TextInput
          aria-label={text('enter_12_digit')}
          value={value}
          onChangeText={(typed) => onChange(changeCardNumber(value, typed))}
          onSubmitEditing={onSubmit}
          onFocus={() => setFocus(true)}
          onBlur={() => setFocus(false)}
          keyboardType="number-pad"
          autoComplete="off"
          caretHidden
          style={[styles.input, typedText(COLORS.TRANSPARENT)]}
        />
      </View>
    </LinearGradient>
  );
}

/**
 * `input` fills the whole row, including its gaps and bottom padding, so a tap on any place
 * focuses the field. The margin of a group start adds to the row's gap.
 */
const styles = StyleSheet.create({
  card: { gap: normalize(16), padding: normalize(20), borderRadius: normalize(14) },
  // The white logo needs a dark background.
  logoPlate: {
    alignSelf: 'flex-start',
    paddingVertical: normalize(6),
    paddingHorizontal: normalize(12),
    borderRadius: normalize(8),
    backgroundColor: COLORS.COLOR_091E38,
  },
  logo: { width: normalize(72), height: normalize(24) },
  caption: {
    color: colors.textOnLight,
    fontFamily: FONTS.ROBOTO_MEDIUM,
    fontSize: textSizes.regular,
  },
  row: { flexDirection: 'row', gap: normalize(3), paddingBottom: normalize(8) },
  place: {
    flex: 1,
    height: normalize(40),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderBottomColor: COLORS.COLOR_8FA6B2,
  },
  groupStart: { marginLeft: normalize(8) },
  cursorPlace: { borderBottomColor: colors.accent },
  digit: {
    color: colors.textOnLight,
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: textSizes.title,
  },
  input: { ...StyleSheet.absoluteFill, fontSize: 16 },
});
