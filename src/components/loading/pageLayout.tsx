import { useNavigation } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { GradientHeader } from '../headers/GradientHeader';
import { COLORS } from '../theme/themeTokens';
import { ErrorBoundary } from './ErrorBoundary';
import { LoadFailure } from './LoadFailure';

/** In place of a page that can't be drawn: another try, and the way back where there is one. */
function BrokenPage({ onRetry }: { onRetry: () => void }) {
  const navigation = useNavigation();
  return (
    <View style={styles.page}>
      {navigation.canGoBack() && <GradientHeader />}
      <LoadFailure isWholePage onRetry={onRetry} />
    </View>
  );
}

/** What every navigator puts around each of its pages. */
export const pageLayout = ({ children }: { children: ReactElement }) => (
  <ErrorBoundary renderFailure={(retry) => <BrokenPage onRetry={retry} />}>
    {children}
  </ErrorBoundary>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLORS.COLOR_000000 },
});
