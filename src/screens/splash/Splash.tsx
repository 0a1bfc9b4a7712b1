import { useCallback, useEffect, useState } from 'react';
import { AccessibilityInfo, Linking, StyleSheet, View } from 'react-native';
import introClip from '#/assets/video/mivoIntro.mp4';
import { COLORS, Loader, LoadFailure } from '#/components';
import { followLink, readLink } from '#/navigation/links';
import { ResetStack } from '#/navigation/navigationRef';
import { routeNames } from '#/navigation/routes';
import { Clip } from '#/platform/clip';
import { store } from '#/store';
import { setDeepLinkTriggered } from '#/store/auth';
import { selectIsSignedIn } from '#/store/selectors';
import { useStart } from './useStart';

/** Leads on: to the link that opened the app, to the profile picker or home. */
async function leaveSplash() {
  const url = await Linking.getInitialURL().catch(() => null);
  const link = url ? readLink(url) : null;
  store.dispatch(setDeepLinkTriggered(link !== null));
  if (link) followLink(link);
  else
    ResetStack(selectIsSignedIn(store.getState()) ? routeNames.MYPROFILES : routeNames.HOME_SCREEN);
}

/** Plays the intro while the platform's configuration, menu and texts arrive. */
export function Splash() {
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
    if (isReady) leaveSplash();
  }, [isReady]);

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
