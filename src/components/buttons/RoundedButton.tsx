import { LinearGradient } from 'expo-linear-gradient';
import { type StyleProp, StyleSheet, Text, type TextStyle, type ViewStyle } from 'react-native';
import { normalize, normalizeFont } from '../theme/scaling';
import { COLORS, FONTS } from '../theme/themeTokens';
import { Button, type ButtonProps } from './Button';
import { twoToneGradient } from './GradientButton';

type RoundedButtonProps = Omit<ButtonProps, 'style' | 'children'> & {
  title?: string;
  customContainerStyle?: StyleProp<ViewStyle>;
  customTextStyle?: StyleProp<TextStyle>;
};

/** A small chip: a filter, or a short answer. The selected one is white. */
export function RoundedButton({
  title,
  selected = false,
  customContainerStyle,
  customTextStyle,
  ...rest
}: RoundedButtonProps) {
  if (!title) return null;
  return (
    <Button
      {...rest}
      selected={selected}
      style={[styles.chip, selected && styles.selected, customContainerStyle]}
    >
      {!selected && (
        <LinearGradient
          colors={twoToneGradient}
          start={{ x: 0, y: 0 }}
          end={{ x: 1.3, y: 0 }}
          style={StyleSheet.absoluteFill}
        />
      )}
      <Text style={[styles.title, selected && styles.selectedTitle, customTextStyle]}>{title}</Text>
    </Button>
  );
}

const styles = StyleSheet.create({
  chip: {
    minHeight: normalize(32),
    borderRadius: normalize(4),
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: normalize(12),
  },
  selected: { backgroundColor: COLORS.COLOR_FFFFFF },
  title: {
    color: COLORS.COLOR_FFFFFF,
    fontFamily: FONTS.ROBOTO_MEDIUM,
    fontSize: normalizeFont(15),
  },
  selectedTitle: { color: COLORS.COLOR_000000 },
});
