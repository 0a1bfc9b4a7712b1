import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MenuItem } from '#/store/records';
import { useEntries } from './menu/entries';
import { SideMenu } from './menu/SideMenu';
import { menuPageOf } from './pages';

/** The side menu and the page that was chosen in it. */
export function Home() {
  const entries = useEntries();
  const [{ chosen, count }, setChoice] = useState<{ chosen?: MenuItem; count: number }>({
    count: 0,
  });
  // The menu speaks another language by now, or has lost the page with the session.
  const current = entries.find(({ id }) => id === chosen?.id) ?? entries[1];
  if (!current) return null;
  const Page = menuPageOf(current);

  const choose = (entry: MenuItem) => {
    // Televisions have little memory for pictures.
    Image.clearMemoryCache();
    setChoice({ chosen: entry, count: count + 1 });
  };

  return (
    <View style={styles.screen}>
      <Page key={`${current.id} ${count}`} entry={current} />
      <SideMenu entries={entries} current={current} onChoose={choose} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
