/*
 * Draws the focusable frame that the lists and grids fill with pictures and captions. The outer
 * button has the border and grows with the focus, while the inner view clips the picture and
 * `children` to the rounded shape. Focus and press handlers go straight to `FocusableButton`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  type CardSize,
  COLORS,
  colors,
  FocusableButton,
  type FocusableButtonProps,
  normalize,
} from '#/components';
import { TvPlaceHolderImage } from '#/components/television';
import { softly } from '#/platform/motion';
import { frame, tileRoom } from './sizes';

type TileProps = Pick<
  FocusableButtonProps,
  | 'focusId'
  | 'next'
  | 'standsIn'
  | 'accessibilityHint'
  | 'aria-busy'
  | 'onFocus'
  | 'onBlur'
  | 'onPress'
> & {
  /**
   * The size of the picture. The frame is added around it, so the whole tile is wider and higher
   * by twice `frame`.
   */
  size: CardSize;
  label?: string;
  picture?: string;
  /** Shown if the picture is missing or fails to load. */
  pictureTitle?: string;
  /**
   * Gives a circle only if width and height are equal.
   */
  isRound?: boolean;
  /** Drawn over the picture. */
  children?: ReactNode;
};

export function Tile({
  size,
  label,
  picture,
  pictureTitle,
  isRound = false,
  children,
  ...rest
}: TileProps) {
  // Every focused tile grows by the same length. With a constant scale, wide tiles would cover their neighbours.
  const scale = 1 + tileRoom / Math.max(size.width, size.height);
  // The outer corner needs the inner radius plus the frame to run parallel to it. For a round tile
  // 200 wide, the inner radius is 100 and the outer one 100 + `frame`.
  const borderRadius = isRound ? size.width / 2 : normalize(10);
  return (
    <FocusableButton
      aria-label={label}
      {...rest}
      style={[styles.tile, softly, { borderRadius: borderRadius + frame }]}
      focusStyle={({ focused, primaryColor = COLORS.COLOR_FFFFFF }) =>
        focused && [styles.focused, { borderColor: primaryColor, transform: [{ scale }] }]
      }
    >
      <View style={[styles.inside, size, { borderRadius }]}>
        {(picture ?? pictureTitle) !== undefined && (
          <TvPlaceHolderImage
            source={{ uri: picture }}
            title={pictureTitle}
            resizeMode="cover"
            style={size}
          />
        )}
        {children}
      </View>
    </FocusableButton>
  );
}

/**
 * The transparent border takes up the frame's space before the tile has the focus, so focusing
 * changes only its colour and nothing shifts. `zIndex` draws the grown tile above its neighbours.
 */
const styles = StyleSheet.create({
  tile: { borderWidth: frame, borderColor: colors.transparent },
  focused: { zIndex: 1 },
  inside: { overflow: 'hidden', backgroundColor: colors.picture },
});
