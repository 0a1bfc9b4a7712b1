/*
 * Combines a text input with an icon, a highlighted box and an error below it. The text itself
 * belongs to the caller, who passes it with the other input props.
 */
import { useState } from 'react';
import { StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native';
import { typedText } from '#/platform/textField';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/shapes';
import { normalize, normalizeFont } from '../theme/scaling';
import { COLORS, FONTS } from '../theme/themeTokens';

/**
 * `style` is applied to the outer view, around both the box and the error, and not to the input.
 */
type TvFieldProps = TextInputProps & {
  icon?: IconName;
  /** What is wrong with the text. */
  error?: string;
};

/** A field to write in. The television's system brings the keyboard. */
export function TvField({ icon, error, style, ...input }: TvFieldProps) {
  const [hasFocus, setHasFocus] = useState(false);
  // Props before `{...input}` are defaults that a caller can change; those after it are fixed,
  // since the box's highlight depends on them. The placeholder also serves as the label, because
  // it disappears once there is text. On an error the border is red even with focus, as `wrong`
  // comes last.
  return (
    <View style={style}>
      <View style={[styles.box, hasFocus && styles.focused, !!error && styles.wrong]}>
        {icon && <Icon name={icon} size={normalize(40)} />}
        <TextInput
          aria-label={input.placeholder}
          placeholderTextColor={COLORS.COLOR_FFFFFF99}
          selectionColor={COLORS.COLOR_FFFFFFE6}
          autoCapitalize="none"
          autoCorrect={false}
          autoComplete="off"
          {...input}
          onFocus={() => setHasFocus(true)}
          onBlur={() => setHasFocus(false)}
          style={[styles.field, typedText(COLORS.COLOR_FFFFFF)]}
        />
      </View>
      {!!error && (
        <Text role="alert" style={styles.error}>
          {error}
        </Text>
      )}
    </View>
  );
}

/**
 * `minWidth: 0` lets the input become narrower than its text on the web.
 */
const styles = StyleSheet.create({
  box: {
    height: normalize(80),
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(20),
    paddingHorizontal: normalize(24),
    borderWidth: normalize(3),
    borderRadius: normalize(10),
    borderColor: COLORS.COLOR_FFFFFF60,
  },
  focused: { borderColor: COLORS.COLOR_FFFFFF, backgroundColor: COLORS.COLOR_FFFFFF1A },
  wrong: { borderColor: COLORS.COLOR_F74949 },
  field: {
    flex: 1,
    minWidth: 0,
    height: '100%',
    padding: 0,
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: normalizeFont(30),
  },
  error: {
    marginTop: normalize(8),
    color: COLORS.COLOR_F74949,
    fontFamily: FONTS.ROBOTO_REGULAR,
    fontSize: normalizeFont(26),
  },
});
