import { StyleSheet, Text } from 'react-native';
import { COLORS, FONTS } from '#/components';
import { textSizes } from './sizes';

/** The name of a page, at its top. */
export const PageTitle = ({ children }: { children?: string }) => (
  <Text role="heading" numberOfLines={1} style={styles.title}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  title: { color: COLORS.COLOR_FFFFFF, fontFamily: FONTS.ROBOTO_BOLD, fontSize: textSizes.title },
});
