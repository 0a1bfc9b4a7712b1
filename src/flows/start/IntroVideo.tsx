import { useCallback, useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import introClip from '#/assets/video/mivoIntro.mp4';
import { colors } from '#/components';
import { ModalLayer } from '#/components/dialogs/ModalLayer';
import { useText } from '#/localisation';
import { Clip } from '#/platform/clip';
import platformFlags from '#/platform/flags';
import { Focusable } from '#/platform/focus';
import { hasNativeDriver } from '#/platform/motion';
import { useReducedMotion } from '#/platform/reducedMotion';
import { StartLogo } from '#/platform/startLogo';

/** Milliseconds after which the intro ends even if the clip hasn't loaded. The clip itself takes about a second. */
const LONGEST = 2000;

/** Plays the brand's clip behind the logo, over the first page, which loads meanwhile. A tap or a key ends the clip. */
export function IntroVideo() {
  const text = useText();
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
      <StartLogo />
    </Animated.View>
  );
  if (!platformFlags.isTV) return intro;
  return (
    // Without this layer, OK on the remote would press a button of the page behind the clip.
    <ModalLayer visible animationType="none" onBack={end}>
      {intro}
      <Focusable
        aria-label={text('skip_intro')}
        preferredFocus
        onPress={end}
        style={StyleSheet.absoluteFill}
      />
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, backgroundColor: colors.background },
});
