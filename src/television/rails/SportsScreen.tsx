/*
 * Shows the rails of one sport's page and lays two things over them: a dark gradient in the top
 * right corner and, above it, the logo. Later siblings are painted over earlier ones, so the order
 * of the three elements matters.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { AppLogo, COLORS, normalize } from '#/components';
import { useRouteParams } from '#/navigation/params';
import { Page } from '../parts/Page';
import { edge } from '../parts/sizes';
import { RailPage } from './RailPage';

export function SportsScreen() {
  // The defaults apply when a parameter is undefined, so the code below can rely on strings.
  const { categoryId = '', linkToPage = '' } = useRouteParams<'sports'>();
  const opener = useMemo(
    () => ({ fromScreen: 'Sports Screen', categoryId, liveForGuests: true }),
    [categoryId],
  );
  return (
    <Page>
      <RailPage linkToPage={linkToPage} categoryId={categoryId} opener={opener} />
      {/* Darkens the corner behind the white logo, which would be invisible on a bright picture. */}
      <LinearGradient
        colors={[COLORS.COLOR_000000, COLORS.COLOR_00000000]}
        locations={[0, 0.5]}
        start={{ x: 1, y: 0 }}
        end={{ x: 0, y: 1 }}
        style={styles.corner}
      />
      <AppLogo style={styles.logo} />
    </Page>
  );
}

/**
 * The gradient covers a square at the corner and is transparent from its diagonal on, so the
 * square has no visible edge. It lies over the rails, hence `pointerEvents`: without it, it would
 * catch their presses.
 */
const styles = StyleSheet.create({
  corner: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: normalize(640),
    height: normalize(640),
    pointerEvents: 'none',
  },
  logo: {
    position: 'absolute',
    top: edge.y,
    right: edge.x,
    width: normalize(130),
    height: normalize(60),
  },
});
