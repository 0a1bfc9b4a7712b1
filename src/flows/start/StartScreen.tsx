/*
 * Covers the start of the app: `useStart` supplies the state, and this component turns it into a
 * logo with a loader, a failure page with a retry button, or a call of `onReady`.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, Loader, LoadFailure } from '#/components';
import { FadeIn } from '#/components/surfaces/FadeIn';
import { StartLogo } from '#/platform/startLogo';
import { useStart } from './useStart';

/** Shown until the configuration, the menu and the texts have arrived. */
export function StartScreen({ onReady }: { onReady: () => void }) {
  const { state, retry } = useStart();
  // The parent is told in an effect, not during rendering. A new `onReady` function while the
  // state is "ready" would run this again, so the parent should pass a stable one.
  useEffect(() => {
    if (state === 'ready') onReady();
  }, [state, onReady]);

  return (
    <View style={styles.screen}>
      {state === 'failed' ? (
        <LoadFailure isWholePage onRetry={retry} />
      ) : (
        <>
          <StartLogo />
          <FadeIn style={styles.loader}>
            <Loader overlay={false} />
          </FadeIn>
        </>
      )}
    </View>
  );
}

/**
 * The loader is positioned absolutely, so it takes no space in the layout when it appears.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
  loader: { position: 'absolute', top: '64%', alignSelf: 'center' },
});
