/*
 * Puts an icon above a vertical `Slider` for a level from 0 to 1. Drags and steps both end in
 * `onChange`, and the parent has to pass the new `level` back, since nothing is stored here. The
 * overlay timer is stopped when a touch begins and started again when it ends.
 */
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '#/components';
import { useText } from '#/localisation';
import { usePlayer } from '../PlayerContext';
import { scaled } from '../scaled';
import { Slider } from './Slider';

const STEP = 0.1;

/**
 * Keeps the result within the range of a level: 0.95 one step up gives 1, not 1.05, and 0.05 one
 * step down gives 0.
 */
export const stepped = (level: number, direction: 1 | -1) =>
  Math.min(1, Math.max(0, level + direction * STEP));

export type LevelOptions = { ignoresTaps?: boolean };

type VerticalSliderProps = LevelOptions & {
  /** A text key for `useText`. */
  label: string;
  icon: IconName;
  level: number;
  /**
   * Called again and again during a drag, not only at its end.
   */
  onChange: (level: number) => void;
};

/** A slider for the device's brightness or volume. */
export function VerticalSlider({ label, icon, level, onChange, ignoresTaps }: VerticalSliderProps) {
  const text = useText();
  const { clearOverlayTimer, setOverlayTimeoutShow } = usePlayer();
  return (
    <View style={styles.column}>
      <Icon name={icon} size={scaled(22)} />
      <Slider
        axis="vertical"
        label={text(label)}
        value={level}
        maximum={1}
        ignoresTaps={ignoresTaps}
        describe={(value) => `${Math.round(value * 100)}%`}
        onSlidingStart={clearOverlayTimer}
        onValueChange={onChange}
        onSlidingComplete={setOverlayTimeoutShow}
        onAdjust={(direction) => onChange(stepped(level, direction))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { height: '40%', maxHeight: scaled(200), alignItems: 'center', gap: scaled(6) },
});
