import type { ReactNode } from 'react';
import { type DimensionValue, StyleSheet, View } from 'react-native';
import { COLORS, colors } from '#/components';
import type { SliderAxis } from '#/platform/slider';

type TrackProps = {
  axis?: SliderAxis;
  /** How much of it is behind: 0 to 1. */
  share: number;
  /** Everything else is measured by it. */
  thickness: number;
  color?: string;
  /** A lying track has a thumb, unless there is nothing to move. */
  hasThumb?: boolean;
  /** Somebody moves the thumb. */
  isHeld?: boolean;
  /** Stands above the thumb. */
  children?: ReactNode;
};

/** The line of a slider, for whatever moves it: a finger, a mouse, a remote, or time alone. */
export function Track({
  axis = 'horizontal',
  share,
  thickness,
  color = colors.accent,
  hasThumb = false,
  isHeld = false,
  children,
}: TrackProps) {
  const isLying = axis === 'horizontal';
  const place: DimensionValue = `${share * 100}%`;
  const thumb = 3.5 * thickness;
  const room = { width: ROOM * thickness, height: thumb, marginLeft: (-ROOM * thickness) / 2 };
  return (
    <>
      <View
        style={[
          styles.track,
          { borderRadius: thickness },
          isLying ? { height: thickness } : [styles.standing, { width: thickness }],
        ]}
      >
        <View
          style={[
            { minWidth: thickness, minHeight: thickness, backgroundColor: color },
            isLying ? { width: place } : { height: place },
          ]}
        />
      </View>
      {hasThumb && (
        <View style={[styles.thumbPlace, room, { left: place }]}>
          {!!children && (
            <View style={[styles.above, { bottom: 6.5 * thickness }]}>{children}</View>
          )}
          <View
            style={[
              styles.thumb,
              {
                width: thumb,
                height: thumb,
                borderRadius: thumb,
                borderWidth: 0.75 * thickness,
                backgroundColor: color,
              },
              isHeld && styles.heldThumb,
            ]}
          />
        </View>
      )}
    </>
  );
}

/** For what stands above the thumb, in thicknesses. */
const ROOM = 24;

const styles = StyleSheet.create({
  // Touches belong to the slider as a whole, which tells where on it they are.
  track: { overflow: 'hidden', backgroundColor: COLORS.COLOR_FFFFFF60, pointerEvents: 'none' },
  standing: { flex: 1, justifyContent: 'flex-end' },
  thumbPlace: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  thumb: { borderColor: colors.light },
  heldThumb: { transform: [{ scale: 1.4 }] },
  above: { position: 'absolute' },
});
