import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { renewConfiguration } from '#/flows/start/startApp';
import { useAppNavigation, useRouteParams } from '#/navigation/params';
import { useAfterHours } from '#/services/fetching/refresh';
import type { MenuItem } from '#/store/types';
import { useEntries } from './menu/entries';
import { SideMenu } from './menu/SideMenu';
import { menuPageOf } from './pages';

/** The side menu, and the page of the entry that is chosen in it. */
export function MenuFrame() {
  useAfterHours(renewConfiguration);
  const entries = useEntries();
  const navigation = useAppNavigation();
  const { screen } = useRouteParams<'HomeScreen'>();
  const [visits, setVisits] = useState(0);
  // The default is the first tab, `entries[1]`. `entries[0]` is the search.
  const current = entries.find(({ id }) => id === screen) ?? entries[1];
  if (!current) return null;
  const Page = menuPageOf(current);

  const choose = (entry: MenuItem) => {
    // Televisions have little memory, so this removes the pictures of the previous page.
    Image.clearMemoryCache();
    setVisits(visits + 1);
    navigation.setParams({ screen: entry.id });
  };

  return (
    <View style={styles.screen}>
      <Page key={`${current.id} ${visits}`} entry={current} />
      <SideMenu entries={entries} current={current} onChoose={choose} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
