/*
 * Shows an icon and the wanted position for a moment after a jump. `direction` holds the state: -1
 * for back, 1 for forward and 0 for hidden. A change of `jumpSeconds` sets it, and a debounced
 * timer puts it back to 0.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colors, Icon, normalize, typography } from '#/components';
import { useWantedPosition } from '#/player/controls/useWantedPosition';
import { usePlayer } from '#/player/PlayerContext';
import { formatTimeSecondsToHMS_V2 } from '#/utils/duration';
import { useFieldChange } from '#/utils/observableRecord';
import { debounce } from '#/utils/timing';

const STAYS_MILLISECONDS = 700;

/** Shows the new position when the viewer jumps back or forward while the controls are hidden. */
export function JumpReadout() {
  const { control$ } = usePlayer();
  const { position } = useWantedPosition();
  const [direction, setDirection] = useState(0);
  // Kept in state, so that all renders share one timer and a further jump can put it off.
  const [hideLater] = useState(() => debounce(() => setDirection(0), STAYS_MILLISECONDS));
  useEffect(() => hideLater.cancel, [hideLater]);
  // A jump of -10 gives -1. When the field goes back to 0, the direction stays, so the icon
  // remains until 700 milliseconds after the last change.
  useFieldChange(control$, 'jumpSeconds', (seconds) => {
    if (seconds) setDirection(Math.sign(seconds));
    hideLater();
  });
  if (!direction) return null;
  return (
    <View style={[styles.place, direction < 0 ? styles.back : styles.forward]}>
      <Icon name={direction < 0 ? 'JumpBack' : 'JumpForward'} size={normalize(120)} />
      <Text style={styles.time}>{formatTimeSecondsToHMS_V2(position)}</Text>
    </View>
  );
}

/**
 * Taken off one side of a full-size box, so the centred content moves by half of it: 300 units to
 * the left for a jump back.
 */
const OFFSET = normalize(600);

const styles = StyleSheet.create({
  place: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalize(12),
    pointerEvents: 'none',
  },
  back: { right: OFFSET },
  forward: { left: OFFSET },
  time: {
    ...typography.title,
    paddingHorizontal: normalize(18),
    borderRadius: normalize(10),
    overflow: 'hidden',
    backgroundColor: colors.shade,
    fontVariant: ['tabular-nums'],
  },
});
