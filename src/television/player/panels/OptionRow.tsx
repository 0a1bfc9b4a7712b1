/*
 * Draws one radio option as a focusable row with a tick and a label of at most two lines. The
 * caller owns the choice: the row reports a press and shows `isChosen` as it is given.
 */
import { StyleSheet, Text, View } from 'react-native';
import { colors, FONTS, FocusableButton, Icon, normalize, normalizeHeight } from '#/components';
import { textSizes } from '../../parts/sizes';

type OptionRowProps = {
  /**
   * Needed only if a panel has to begin at this row; it must then equal the panel's `begin`.
   */
  focusId?: string;
  label: string;
  isChosen: boolean;
  onPress: () => void;
};

export const OptionRow = ({ label, isChosen, ...rest }: OptionRowProps) => (
  <FocusableButton
    {...rest}
    role="radio"
    aria-label={label}
    aria-checked={isChosen}
    style={styles.row}
    focusStyle={({ focused }) => focused && styles.focused}
  >
    {({ focused }) => {
      // The focused row has a highlighted background, so the tick and the label switch together to
      // the colour that is meant for it.
      const color = focused ? colors.textOnLight : colors.text;
      // The tick's box is drawn even when it is empty, so the labels of chosen and other rows
      // start at the same place.
      return (
        <>
          <View style={styles.tick}>
            {isChosen && <Icon name="Check" size={normalize(32)} color={color} />}
          </View>
          <Text numberOfLines={2} style={[styles.label, { color }, isChosen && styles.chosen]}>
            {label}
          </Text>
        </>
      );
    }}
  </FocusableButton>
);

/**
 * The row has a transparent border from the start. The focus only changes its colour, so the label
 * doesn't shift when the focus arrives.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: normalizeHeight(72),
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(14),
    paddingHorizontal: normalize(20),
    paddingVertical: normalizeHeight(6),
    borderWidth: normalize(3),
    borderRadius: normalize(12),
    borderColor: colors.transparent,
  },
  focused: { borderColor: colors.light, backgroundColor: colors.highlight },
  tick: { width: normalize(32) },
  label: { flex: 1, fontFamily: FONTS.ROBOTO_REGULAR, fontSize: textSizes.regular },
  chosen: { fontFamily: FONTS.ROBOTO_BOLD },
});
