import { useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, Text, View } from 'react-native';
import { COLORS, colors, typography } from '#/components';
import { type SliderAxis, sliderAccess } from '#/platform/slider';
import { playerTextSizes, scaled } from '../scaled';
import { shareAt } from './shareAt';
import { Track } from './Track';

type SliderProps = {
  /** For screen readers. */
  label: string;
  /** A vertical slider has its maximum at the top, and no thumb. */
  axis: SliderAxis;
  value: number;
  maximum: number;
  /** Formats the value for screen readers, and for the text above the thumb while it is dragged. */
  describe: (value: number) => string;
  disabled?: boolean;
  /** A touch changes the value only once the finger has moved. */
  ignoresTaps?: boolean;
  onSlidingStart: () => void;
  onValueChange?: (value: number) => void;
  /** `value` is missing if the touch was an ignored tap or was cancelled by the system. */
  onSlidingComplete: (value?: number) => void;
  /** For arrow keys and screen readers: changes `value` by one step up (1) or down (-1). */
  onAdjust: (direction: 1 | -1) => void;
};

/** Fingers move a little even in a tap, so a touch that moves no further than this counts as a tap. */
const TAP_ROOM = 6;

/** A slider that can be dragged from anywhere on its track, not only at the thumb. */
export function Slider({
  label,
  axis,
  value,
  maximum,
  describe,
  disabled = false,
  ignoresTaps = false,
  onSlidingStart,
  onValueChange,
  onSlidingComplete,
  onAdjust,
}: SliderProps) {
  const isLying = axis === 'horizontal';
  const length = useRef(0);
  const start = useRef(0);
  const touchedAt = useRef(0);
  const isFollowing = useRef(false);
  /** The value while the slider is being dragged. */
  const [held, setHeld] = useState<number>();

  const follow = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    const way = Math.abs((isLying ? pageX : pageY) - touchedAt.current);
    isFollowing.current ||= way > TAP_ROOM;
    if (!isFollowing.current) return undefined;
    const distance = isLying ? pageX - start.current : start.current - pageY;
    const next = shareAt(distance, length.current) * maximum;
    setHeld(next);
    onValueChange?.(next);
    return next;
  };

  const take = (event: GestureResponderEvent) => {
    const { pageX, pageY, locationX, locationY } = event.nativeEvent;
    touchedAt.current = isLying ? pageX : pageY;
    isFollowing.current = !ignoresTaps;
    start.current = isLying ? pageX - locationX : pageY - locationY + length.current;
    onSlidingStart();
    follow(event);
  };

  const release = (next?: number) => {
    setHeld(undefined);
    onSlidingComplete(next);
  };

  const shown = held ?? value;
  const share = shareAt(shown, maximum);

  return (
    <View
      role="slider"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(share * 100)}
      aria-valuetext={describe(shown)}
      aria-disabled={disabled}
      {...(!disabled && sliderAccess(axis, onAdjust))}
      onLayout={({ nativeEvent: { layout } }) => {
        length.current = isLying ? layout.width : layout.height;
      }}
      onStartShouldSetResponder={() => !disabled}
      onResponderTerminationRequest={() => false}
      onResponderGrant={take}
      onResponderMove={follow}
      onResponderRelease={(event) => release(follow(event))}
      onResponderTerminate={() => release()}
      style={isLying ? styles.lying : styles.standing}
    >
      <Track
        axis={axis}
        share={share}
        thickness={scaled(4)}
        color={disabled ? COLORS.COLOR_6C6C6C : undefined}
        hasThumb={isLying && !disabled}
        isHeld={held !== undefined}
      >
        {held !== undefined && <Text style={styles.bubble}>{describe(held)}</Text>}
      </Track>
    </View>
  );
}

/** The area that reacts to touches is larger than the thin track. */
const TOUCH_ROOM = scaled(44);

const styles = StyleSheet.create({
  lying: { flex: 1, height: TOUCH_ROOM, justifyContent: 'center', userSelect: 'none' },
  standing: { flex: 1, width: TOUCH_ROOM, alignItems: 'center', userSelect: 'none' },
  bubble: {
    ...typography.label,
    paddingHorizontal: scaled(10),
    paddingVertical: scaled(5),
    borderRadius: scaled(6),
    overflow: 'hidden',
    backgroundColor: colors.background,
    fontSize: playerTextSizes.small,
    fontVariant: ['tabular-nums'],
  },
});
