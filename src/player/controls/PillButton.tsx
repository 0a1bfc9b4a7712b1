/*
 * Draws a rounded button that can press itself after a countdown. One duration goes to both the
 * timer and the `Fill` behind the title, so that the colour shows how much time is left.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Button, COLORS, colors, typography } from '#/components';
import { playerTextSizes, scaled } from '../scaled';
import { Fill } from './Fill';

type PillButtonProps = {
  title: string;
  onPress: () => void;
  /** Seconds until the button presses itself. Until then, it slowly fills with `fillColor`. */
  pressesItselfAfter?: number;
  fillColor?: string;
  preferredFocus?: boolean;
};

export function PillButton({
  title,
  onPress,
  pressesItselfAfter,
  fillColor = colors.highlight,
  preferredFocus,
}: PillButtonProps) {
  // 10 seconds become 10000. Without a countdown, or with 0, the value is falsy, so neither timer
  // nor fill exists.
  const milliseconds = pressesItselfAfter && pressesItselfAfter * 1000;
  // Holds the `onPress` of the latest render. The effect depends on the duration alone, so a
  // parent that passes a new function each time does not restart the countdown, and the timer
  // still calls the current one.
  const press = useRef(onPress);
  press.current = onPress;

  useEffect(() => {
    if (!milliseconds) return;
    const timer = setTimeout(() => press.current(), milliseconds);
    // Also runs on unmount, so a button that was removed can't press itself any more.
    return () => clearTimeout(timer);
  }, [milliseconds]);

  return (
    <Button
      aria-label={title}
      preferredFocus={preferredFocus}
      onPress={onPress}
      style={styles.pill}
    >
      {!!milliseconds && <Fill share={1} milliseconds={milliseconds} color={fillColor} />}
      <Text style={styles.title}>{title}</Text>
    </Button>
  );
}

const styles = StyleSheet.create({
  pill: {
    minWidth: scaled(130),
    height: scaled(44),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: scaled(20),
    borderWidth: 1.5,
    borderRadius: scaled(22),
    borderColor: COLORS.COLOR_FFFFFF99,
    backgroundColor: COLORS.COLOR_00000080,
    overflow: 'hidden',
  },
  title: {
    ...typography.label,
    fontSize: playerTextSizes.regular,
    // Keeps the white text readable on `fillColor`.
    textShadowColor: COLORS.COLOR_000000B3,
    textShadowRadius: 4,
  },
});
