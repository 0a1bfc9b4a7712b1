import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GradientHeader } from '../headers/GradientHeader';
import { colors } from '../theme/themeTokens';

/** Takes the place of a page that has not come yet, or can't be drawn: it can be left all the same. */
export function PageStandIn({ children }: { children: ReactNode }) {
  const navigation = useNavigation();
  // Tabs have the others below them.
  const isTab = navigation.getState()?.type === 'tab';
  return (
    <View style={styles.page}>
      {!isTab && navigation.canGoBack() && <GradientHeader />}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
});
