/*
 * Shows a choice with a tick in front of its label. The row keeps no state: `onPress` reports the
 * press, and the tick changes when the caller passes another `ticked`.
 */
import { StyleSheet, Text, View } from 'react-native';
import platformFlags from '#/platform/flags';
import { Button } from '../buttons/Button';
import { Icon } from '../icons/Icon';
import { normalize } from '../theme/scaling';
import { useTheme } from '../theme/ThemeProvider';
import { colors, FONTS, textSizes } from '../theme/themeTokens';

type TickRowProps = {
  label: string;
  ticked: boolean;
  onPress: () => void;
  role?: 'radio' | 'checkbox';
};

export function TickRow({ label, ticked, onPress, role = 'radio' }: TickRowProps) {
  const { headingsColor = colors.text } = useTheme();
  // The view around the tick keeps its width when it is empty, so ticked and unticked labels line
  // up.
  return (
    <Button role={role} aria-checked={ticked} onPress={onPress} style={styles.row}>
      <View style={styles.tick}>
        {ticked && <Icon name="Check" size={tickSize} color={headingsColor} strokeWidth={2.25} />}
      </View>
      <Text style={[styles.label, { color: headingsColor }]}>{label}</Text>
    </Button>
  );
}

/**
 * Has to stand above `styles`, which reads it as soon as the module loads. `TickRow` needs it only
 * when it renders.
 */
const tickSize = normalize(platformFlags.isTab ? 27 : 17);

const styles = StyleSheet.create({
  row: {
    minHeight: normalize(48),
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(12),
    paddingHorizontal: normalize(16),
    outlineOffset: -2,
  },
  tick: { width: tickSize },
  label: {
    flex: 1,
    fontFamily: FONTS.ROBOTO_MEDIUM,
    fontSize: textSizes.regular,
  },
});
