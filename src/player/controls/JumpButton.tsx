/*
 * Draws a button that jumps back or forward, and animates it with two values: `push` moves the
 * number out of the icon and `pulse` makes both swell briefly. A press starts both motions and
 * calls `jump`, which belongs to the player. The way back isn't timed here: it begins when
 * `jumpSeconds` returns to 0.
 */
import { useState } from 'react';
import { Animated, Easing, StyleSheet, Text } from 'react-native';
import { Button, Icon, typography } from '#/components';
import { useText } from '#/localisation';
import { hasNativeDriver } from '#/platform/motion';
import { useField, useFieldChange } from '#/utils/observableRecord';
import { JUMP_SECONDS } from '../jumps';
import { usePlayer } from '../PlayerContext';
import { playerTextSizes, scaled } from '../scaled';
import { useControlKey } from './useControlKey';

/**
 * `direction` is both the argument for `jump` and the sign that turns `jumpSeconds` into a
 * positive number for this side.
 */
const sides = {
  backward: {
    direction: -1,
    icon: 'JumpBack',
    label: 'back_seconds',
    sign: '-',
    key: 'ArrowLeft',
  },
  forward: {
    direction: 1,
    icon: 'JumpForward',
    label: 'forward_seconds',
    sign: '+',
    key: 'ArrowRight',
  },
} as const;

const motions = {
  out: { duration: 160, easing: Easing.out(Easing.cubic) },
  home: { duration: 180, easing: Easing.in(Easing.cubic) },
  swell: { duration: 90, easing: Easing.out(Easing.cubic) },
  shrink: { duration: 110, easing: Easing.in(Easing.cubic) },
};

const move = (value: Animated.Value, toValue: number, motion: keyof typeof motions) =>
  Animated.timing(value, { toValue, ...motions[motion], useNativeDriver: hasNativeDriver });

/** The number of seconds moves out of the icon while presses add up, and back into it when the player seeks. */
export function JumpButton({ side }: { side: keyof typeof sides }) {
  const text = useText();
  const { control$, jump, setOverlayTimeoutShow } = usePlayer();
  const { direction, icon, label, sign, key } = sides[side];
  const [push] = useState(() => new Animated.Value(0));
  const [pulse] = useState(() => new Animated.Value(0));
  // If `JUMP_SECONDS` were 10 and `jumpSeconds` -20, the backward button would show 20. The
  // forward button would get max(10, -20) and keep showing 10.
  const seconds = Math.max(JUMP_SECONDS, useField(control$, 'jumpSeconds') * direction);
  useFieldChange(control$, 'jumpSeconds', (next) => {
    if (!next) move(push, 0, 'home').start();
  });

  // `push` continues from where it is, so the number stays out during repeated presses. `pulse` is
  // set back to 0 first, so that each press swells from the normal size.
  const press = () => {
    setOverlayTimeoutShow();
    jump?.(direction);
    move(push, 1, 'out').start();
    pulse.setValue(0);
    Animated.sequence([move(pulse, 1, 'swell'), move(pulse, 0, 'shrink')]).start();
  };
  // The arrow key goes through the same function, so it moves the button like a touch does.
  useControlKey([key], press);

  const between = (value: Animated.Value, from: number, to: number) =>
    value.interpolate({ inputRange: [0, 1], outputRange: [from, to] });

  // The label names the seconds of a single jump, so it stays the same while the visible number
  // grows. The sign is fully visible after 15% of the way, and hidden while the number rests in
  // the icon.
  return (
    <Button
      aria-label={text(label, { seconds: JUMP_SECONDS })}
      onPress={press}
      activeOpacity={1}
      style={styles.button}
    >
      <Animated.View style={{ transform: [{ scale: between(pulse, 1, 1.12) }] }}>
        <Icon name={icon} size={ICON} />
      </Animated.View>
      <Animated.View
        style={[
          styles.number,
          {
            transform: [
              { translateX: between(push, 0, direction * PUSH) },
              { scale: between(pulse, 1, 1.08) },
            ],
          },
        ]}
      >
        <Animated.Text
          style={[
            styles.text,
            styles.sign,
            { opacity: push.interpolate({ inputRange: [0, 0.15, 1], outputRange: [0, 1, 1] }) },
          ]}
        >
          {sign}
        </Animated.Text>
        <Text style={styles.text}>{seconds}</Text>
      </Animated.View>
    </Button>
  );
}

const ICON = scaled(38);
const PUSH = scaled(40);

/**
 * The sign hangs to the left of the number without taking up space, so the digits stay centred in
 * the icon.
 */
const styles = StyleSheet.create({
  button: {
    width: scaled(60),
    height: scaled(60),
    alignItems: 'center',
    justifyContent: 'center',
  },
  number: { position: 'absolute' },
  text: {
    ...typography.label,
    fontSize: playerTextSizes.small,
  },
  sign: { position: 'absolute', right: '100%' },
});
