/*
 * Lays two gradients over the screen: a wide one that fades out towards the right, and a narrow
 * one on top of it at the left edge.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { normalize } from '../theme/scaling';
import { COLORS } from '../theme/themeTokens';

const { COLOR_000000, COLOR_00000000, COLOR_000000B3, COLOR_380460 } = COLORS;

/** Darkens the left side of the screen, where the menu is, while a page loads. */
export function LoaderBackdrop() {
  // The first gradient keeps its first colour up to about 30% of the width and reaches its last
  // one at about 55%.
  return (
    <>
      <LinearGradient
        colors={[COLOR_000000, COLOR_000000B3, COLOR_00000000]}
        locations={[0.3, 0.446, 0.55]}
        start={{ x: -0.01, y: 0.45 }}
        end={{ x: 1.01, y: 0.55 }}
        style={StyleSheet.absoluteFill}
      />
      <LinearGradient
        colors={[COLOR_380460, COLOR_000000]}
        locations={[0, 0.446]}
        start={{ x: -0.53, y: 0.39 }}
        end={{ x: 1.53, y: 0.61 }}
        style={styles.menuSide}
      />
    </>
  );
}

const styles = StyleSheet.create({
  menuSide: { position: 'absolute', top: 0, bottom: 0, left: 0, width: normalize(300) },
});
