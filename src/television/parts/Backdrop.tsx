import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import {
  COLORS,
  colors,
  normalize,
  normalizeHeight,
  WINDOW_HEIGHT,
  WINDOW_WIDTH,
} from '#/components';
import { TvPlaceHolderImage } from '#/components/television';

const picture = {
  width: WINDOW_WIDTH - normalize(450),
  height: WINDOW_HEIGHT - normalizeHeight(220),
};

/** Fades to black on the left and at the bottom, where pages show text and rails. */
export const Backdrop = ({ uri, isDim = false }: { uri?: string; isDim?: boolean }) => (
  <View style={StyleSheet.absoluteFill}>
    <TvPlaceHolderImage
      source={{ uri }}
      resizeMode="cover"
      bannerCard
      placeholderBG={colors.background}
      style={[styles.picture, picture, isDim && styles.dim]}
    />
    <LinearGradient
      // Cover pictures often have the name of the film printed on their left side. Pages show it there as text, so the
      // gradient hides the print.
      colors={[COLORS.COLOR_000000, COLORS.COLOR_000000D9, COLORS.COLOR_00000000]}
      locations={[0.44, 0.54, 0.72]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={StyleSheet.absoluteFill}
    />
    <LinearGradient
      colors={[COLORS.COLOR_00000000, COLORS.COLOR_000000]}
      locations={[0.3, 0.78]}
      style={StyleSheet.absoluteFill}
    />
  </View>
);

const styles = StyleSheet.create({
  picture: { position: 'absolute', top: 0, right: 0 },
  dim: { opacity: 0.35 },
});
