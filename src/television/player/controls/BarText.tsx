import { StyleSheet, Text } from 'react-native';
import { typography } from '#/components';

/** A text beside the seek bar, such as the position. */
export const BarText = ({ children }: { children: string }) => (
  <Text style={styles.text}>{children}</Text>
);

const styles = StyleSheet.create({
  text: {
    ...typography.strong,
    fontVariant: ['tabular-nums'],
  },
});
