/*
 * Shows a string with digits of equal width, so that a running time doesn't shift as it changes.
 */
import { StyleSheet, Text } from 'react-native';
import { typography } from '#/components';

export const BarText = ({ children }: { children: string }) => (
  <Text style={styles.text}>{children}</Text>
);

const styles = StyleSheet.create({
  text: {
    ...typography.strong,
    fontVariant: ['tabular-nums'],
  },
});
