import { StyleSheet } from 'react-native';
import { colors, Loader } from '#/components';

/** Shown in the middle of the picture while the player is loading. */
export const Spinner = () => (
  <Loader overlay={false} color={colors.highlight} style={styles.spinner} />
);

const styles = StyleSheet.create({
  // `Loader` has the right size for phones, which is too small on a television.
  spinner: { ...StyleSheet.absoluteFill, transform: [{ scale: 2.5 }], pointerEvents: 'none' },
});
