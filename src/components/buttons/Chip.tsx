import { useContext, useEffect, useRef } from 'react';
import { type LayoutRectangle, StyleSheet, Text } from 'react-native';
import { Icon, type IconProps } from '../icons/Icon';
import { normalize } from '../theme/scaling';
import { COLORS, colors, FONTS, textSizes } from '../theme/themeTokens';
import { Button, type ButtonProps } from './Button';
import { ShowInRow } from './ChipRow';

type ChipProps = Omit<ButtonProps, 'children' | 'style'> & {
  title: string;
  icon?: IconProps['name'];
};

/**
 * `selected` only changes the look and scrolls the row to the chip. For screen readers the caller also has to set
 * `aria-checked` or `aria-pressed`, whichever fits the role.
 */
export function Chip({ title, icon, selected = false, ...rest }: ChipProps) {
  const color = selected ? COLORS.COLOR_000000 : COLORS.COLOR_FFFFFFE6;
  const show = useContext(ShowInRow);
  const place = useRef<LayoutRectangle>(undefined);
  useEffect(() => {
    if (selected && place.current) show?.(place.current);
  }, [selected, show]);
  return (
    <Button
      {...rest}
      onLayout={({ nativeEvent: { layout } }) => {
        if (selected && !place.current) show?.(layout);
        place.current = layout;
      }}
      style={[styles.chip, selected && styles.selected]}
    >
      <Text numberOfLines={1} style={[styles.title, { color }]}>
        {title}
      </Text>
      {icon && <Icon name={icon} size={normalize(14)} color={color} strokeWidth={2.25} />}
    </Button>
  );
}

const styles = StyleSheet.create({
  chip: {
    minHeight: normalize(36),
    maxWidth: normalize(240),
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(6),
    paddingHorizontal: normalize(14),
    borderRadius: normalize(18),
    backgroundColor: colors.surface,
    // Draws the focus outline inside the chip, because `ChipRow` cuts off what is outside its edges.
    outlineOffset: -2,
  },
  selected: { backgroundColor: colors.light },
  title: { flexShrink: 1, fontFamily: FONTS.ROBOTO_MEDIUM, fontSize: textSizes.regular },
});
