import { StyleSheet } from 'react-native';
import { colors, Loader } from '#/components';

export const Spinner = () => (
  <Loader overlay={false} color={colors.highlight} style={styles.spinner} />
);

const styles = StyleSheet.create({
  // `Loader` has the size for phones, which is too small on a television.
  spinner: { ...StyleSheet.absoluteFill, transform: [{ scale: 2.5 }], pointerEvents: 'none' },
});
