import { StyleSheet } from 'react-native';
import { colors, Loader } from '#/components';

/** In the middle of the picture, while there is nothing new to show. */
export const Spinner = () => (
  <Loader overlay={false} color={colors.highlight} style={styles.spinner} />
);

const styles = StyleSheet.create({
  // The kit's is made for phones.
  spinner: { ...StyleSheet.absoluteFill, transform: [{ scale: 2.5 }], pointerEvents: 'none' },
});
