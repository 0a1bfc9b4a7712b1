import { useCallback, useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import introClip from '#/assets/video/mivoIntro.mp4';
import { colors } from '#/components';
import { ModalLayer } from '#/components/dialogs/ModalLayer';
import { Clip } from '#/platform/clip';
import platformFlags from '#/platform/flags';
import { Focusable } from '#/platform/focus';
import { hasNativeDriver } from '#/platform/motion';
import { useReducedMotion } from '#/platform/reducedMotion';

/** The clip takes about a second. On a slow line it isn't worth waiting for. */
const LONGEST = 2000;

/** Plays the brand's clip over the first page, which gets ready meanwhile. A tap or a key ends it. */
export function IntroVideo() {
  const reducedMotion = useReducedMotion();
  const [hasEnded, setEnded] = useState(false);
  const [presence] = useState(() => new Animated.Value(1));

  const end = useCallback(() => {
    Animated.timing(presence, {
      toValue: 0,
      duration: 200,
      useNativeDriver: hasNativeDriver,
    }).start(() => setEnded(true));
  }, [presence]);

  useEffect(() => {
    const timer = setTimeout(end, LONGEST);
    return () => clearTimeout(timer);
  }, [end]);

  if (reducedMotion || hasEnded) return null;
  const intro = (
    <Animated.View
      aria-hidden
      onStartShouldSetResponder={() => true}
      onResponderRelease={end}
      style={[styles.screen, { opacity: presence }]}
    >
      <Clip source={introClip} onEnd={end} />
    </Animated.View>
  );
  if (!platformFlags.isTV) return intro;
  return (
    // Keeps the focus: OK would press a button of the page below, which nobody sees yet.
    <ModalLayer visible animationType="none" onBack={end}>
      {intro}
      <Focusable preferredFocus onPress={end} style={StyleSheet.absoluteFill} />
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, backgroundColor: colors.background },
});
