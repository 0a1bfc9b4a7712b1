import type { ReactNode } from 'react';
import { type DimensionValue, StyleSheet, View } from 'react-native';
import { COLORS, colors } from '#/components';
import type { SliderAxis } from '#/platform/slider';

type TrackProps = {
  axis?: SliderAxis;
  /** 0 to 1: how much of the track is filled. */
  share: number;
  /** All other sizes are multiples of the thickness. */
  thickness: number;
  color?: string;
  /** Only horizontal tracks can have a thumb. */
  hasThumb?: boolean;
  /** The thumb is being dragged, so it is drawn larger. */
  isHeld?: boolean;
  /** Shown above the thumb. */
  children?: ReactNode;
};

/** Only draws a slider or a progress bar. The component that renders it handles touches and keys. */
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

/** The width of the children above the thumb, in multiples of `thickness`. */
const ROOM = 24;

const styles = StyleSheet.create({
  // `Slider` has to receive the touches itself, because `locationX` is relative to the view that is touched.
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
