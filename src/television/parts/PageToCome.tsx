/*
 * Fills routes and menu entries that have no real page yet. Each page contains a button, so that
 * the remote control has something to focus. The title is the name of the current route, read
 * during rendering.
 */
import { StyleSheet, View } from 'react-native';
import { TvButton } from '#/components/television';
import { navigationRef } from '#/navigation/navigationRef';
import { MenuPage, Page } from './Page';
import { PageTitle } from './PageText';
import { edge, pageLeft } from './sizes';

/** Holds the place of a page that is still being built. */
export const PageToCome = () => (
  <Page>
    <View style={styles.content}>
      <PageTitle>{navigationRef.getCurrentRoute()?.name}</PageTitle>
      <TvButton buttonText="OK" onPress={navigationRef.goBack} />
    </View>
  </Page>
);

/**
 * Uses `MenuPage`, so it is connected to the side menu like other menu pages. Its button only
 * takes the focus.
 */
export const MenuPageToCome = () => (
  <MenuPage>
    <View style={styles.content}>
      <TvButton buttonText="OK" />
    </View>
  </MenuPage>
);

const styles = StyleSheet.create({
  content: { alignItems: 'flex-start', paddingLeft: pageLeft, paddingTop: edge.y },
});
