/*
 * Sizes the logo from the window's current dimensions, so a rotation lays it out again.
 */
import { Image } from 'expo-image';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { imageAssets } from '#/assets/images';

/** The logo in the middle of the parent, while the app starts. */
export function StartLogo() {
  // A window of 400 by 800 gives min(208, 384) = 208, and one of 800 by 400 gives min(416, 192) =
  // 192.
  const { width, height } = useWindowDimensions();
  return (
    <View style={styles.place}>
      <Image
        source={imageAssets.QT_LOGO_MOBILE}
        style={[styles.logo, { width: Math.min(0.52 * width, 0.48 * height) }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  logo: { aspectRatio: 300 / 90 },
});
