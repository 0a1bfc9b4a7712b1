import { useCallback, useEffect, useState } from 'react';
import { AccessibilityInfo, StyleSheet, View } from 'react-native';
import introClip from '#/assets/video/mivoIntro.mp4';
import { COLORS, Loader, LoadFailure } from '#/components';
import { Clip } from '#/platform/clip';
import { useStart } from './useStart';

/** Plays the intro while the platform's configuration, menu and texts arrive. `onReady` leads on. */
export function StartScreen({ onReady }: { onReady: () => void }) {
  const { state, retry } = useStart();
  const [intro, setIntro] = useState<'undecided' | 'playing' | 'ended'>('undecided');
  const endIntro = useCallback(() => setIntro('ended'), []);

  useEffect(() => {
    AccessibilityInfo.isReduceMotionEnabled()
      .catch(() => false)
      .then((reduceMotion) => setIntro(reduceMotion ? 'ended' : 'playing'));
  }, []);

  const isReady = intro === 'ended' && state === 'ready';
  useEffect(() => {
    if (isReady) onReady();
  }, [isReady, onReady]);

  return (
    <View style={styles.screen}>
      {intro === 'playing' && <Clip source={introClip} onEnd={endIntro} />}
      {intro === 'ended' &&
        (state === 'failed' ? (
          <LoadFailure isWholePage onRetry={retry} />
        ) : (
          <Loader overlay={false} />
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.COLOR_000000 },
});
