/*
 * Puts a rail on its theme picture, with a shade over the picture, or returns the rail unchanged
 * if it has none. `themeHeightOf` tells the layout beforehand how much height this adds, so both
 * must test the same field and count the same padding.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS, normalize, normalizeHeight, WINDOW_WIDTH } from '#/components';
import { TvPlaceHolderImage } from '#/components/television';
import type { RailData } from '#/services/readers/rail';
import { pageLeft } from '../parts/sizes';

const ROOM = normalizeHeight(24);

/** Returns the height that the theme picture adds to its rail. */
export const themeHeightOf = ({ largeScreenImageUrl }: RailData) =>
  largeScreenImageUrl ? 2 * ROOM : 0;

export function ThemeBackground({
  rail,
  height,
  children,
}: {
  rail: RailData;
  height: number;
  children: ReactNode;
}) {
  const uri = rail.largeScreenImageUrl;
  if (!uri) return children;
  // `height` is that of the rail alone. The picture also covers the padding above and below: with
  // a rail of 300 and a `ROOM` of 24 it is 348 high.
  const picture = { width: WINDOW_WIDTH - pageLeft, height: height + 2 * ROOM };
  return (
    <View style={styles.rail}>
      <TvPlaceHolderImage
        source={{ uri }}
        resizeMode="cover"
        bannerCard
        style={[styles.picture, picture]}
      />
      <LinearGradient colors={shade} style={[styles.picture, picture]} />
      {children}
    </View>
  );
}

const shade = [COLORS.COLOR_000000B3, COLORS.COLOR_00000000] as const;

const styles = StyleSheet.create({
  rail: { paddingVertical: ROOM, paddingLeft: normalize(40) },
  picture: {
    position: 'absolute',
    top: 0,
    left: 0,
    borderTopLeftRadius: normalize(20),
    borderBottomLeftRadius: normalize(20),
  },
});
