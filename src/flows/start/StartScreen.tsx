import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, Loader, LoadFailure } from '#/components';
import { useStart } from './useStart';

/** Shown until the configuration, the menu and the texts have arrived. */
export function StartScreen({ onReady }: { onReady: () => void }) {
  const { state, retry } = useStart();
  useEffect(() => {
    if (state === 'ready') onReady();
  }, [state, onReady]);

  return (
    <View style={styles.screen}>
      {state === 'failed' ? (
        <LoadFailure isWholePage onRetry={retry} />
      ) : (
        <Loader overlay={false} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
});
