/*
 * Shows the rails of one sport's page with the app logo laid over the top right corner. The route
 * parameters choose the page and also tell `RailPage` where its content is opened from.
 */
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { AppLogo, normalize } from '#/components';
import { useRouteParams } from '#/navigation/params';
import { Page } from '../parts/Page';
import { edge } from '../parts/sizes';
import { RailPage } from './RailPage';

/** The page of one sport. */
export function SportsPage() {
  const { categoryId = '', linkToPage = '' } = useRouteParams<'sports'>();
  // Memoised so that `RailPage` gets the same object until the category changes.
  const opener = useMemo(
    () => ({ fromScreen: 'Sports Screen', categoryId, liveForGuests: true }),
    [categoryId],
  );
  return (
    <Page>
      <RailPage linkToPage={linkToPage} categoryId={categoryId} opener={opener} />
      <AppLogo style={styles.logo} />
    </Page>
  );
}

const styles = StyleSheet.create({
  logo: {
    position: 'absolute',
    top: edge.y,
    right: edge.x,
    width: normalize(130),
    height: normalize(60),
  },
});
