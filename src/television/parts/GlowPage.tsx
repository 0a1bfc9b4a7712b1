/*
 * Gives a menu page a background gradient that ends in black after 40% of its length, and puts the
 * content inside it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { COLORS } from '#/components';
import { MenuPage, type PageProps } from './Page';
import { edge, pageLeft } from './sizes';

export const GlowPage = ({ begin, children }: PageProps) => (
  <MenuPage begin={begin}>
    <LinearGradient
      colors={[COLORS.COLOR_380460, COLORS.COLOR_000000]}
      locations={[0, 0.4]}
      end={{ x: 0.6, y: 1 }}
      style={styles.page}
    >
      {children}
    </LinearGradient>
  </MenuPage>
);

/**
 * The padding belongs to the gradient, so the colour also fills the margins around the content.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: edge.y, paddingBottom: edge.y, paddingLeft: pageLeft },
});
