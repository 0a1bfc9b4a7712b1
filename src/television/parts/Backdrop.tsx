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

const height = WINDOW_HEIGHT - normalizeHeight(220);

/** Covers have the name of the film on their left half. The gradient hides that half: pages show the name as text. */
const looks = {
  scene: { width: WINDOW_WIDTH - normalize(450), gradientStops: [0.44, 0.54, 0.72] },
  cover: { width: WINDOW_WIDTH, gradientStops: [0.5, 0.57, 0.74] },
} as const;

type BackdropProps = { uri?: string; isCover?: boolean; isDim?: boolean };

/** Fades to black on the left and at the bottom, where pages show text and rails. */
export function Backdrop({ uri, isCover = false, isDim = false }: BackdropProps) {
  const { width, gradientStops } = isCover ? looks.cover : looks.scene;
  return (
    <View style={StyleSheet.absoluteFill}>
      <TvPlaceHolderImage
        source={{ uri }}
        resizeMode="cover"
        bannerCard
        placeholderBG={colors.background}
        style={[styles.picture, { width, height }, isDim && styles.dim]}
      />
      <LinearGradient
        colors={[COLORS.COLOR_000000, COLORS.COLOR_000000D9, COLORS.COLOR_00000000]}
        locations={gradientStops}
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
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', top: 0, right: 0 },
  dim: { opacity: 0.35 },
});
