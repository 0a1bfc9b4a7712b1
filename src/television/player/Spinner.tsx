import { StyleSheet } from 'react-native';
import { COLORS, Loader } from '#/components';

/** In the middle of the picture, while there is nothing new to show. */
export const Spinner = () => (
  <Loader overlay={false} color={COLORS.COLOR_60D7FB} style={styles.spinner} />
);

const styles = StyleSheet.create({
  // The kit's is made for phones.
  spinner: { ...StyleSheet.absoluteFill, transform: [{ scale: 2.5 }], pointerEvents: 'none' },
});
