/*
 * Shows the title of a page as a heading, cut off after one line.
 */
import { StyleSheet, Text } from 'react-native';
import { typography } from '#/components';

export const PageTitle = ({ children }: { children?: string }) => (
  <Text role="heading" numberOfLines={1} style={styles.title}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  title: typography.title,
});
