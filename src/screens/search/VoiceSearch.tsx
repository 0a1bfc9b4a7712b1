import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, Text, View } from 'react-native';
import { Button, COLORS, FONTS, Icon, IconButton, normalize, normalizeFont } from '#/components';
import { useText } from '#/localisation';
import { useBack } from '#/platform/focus';
import { useKeys } from '#/platform/keys';
import { hasNativeDriver } from '#/platform/motion';
import { useReducedMotion } from '#/platform/reducedMotion';
import { trimText } from '#/utils/text';
import { useDictation } from './useDictation';

interface VoiceSearchProps {
  onSubmit: (transcript: string) => void;
  crossPress: () => void;
}

const statusTexts = {
  listening: 'speak_now',
  heardNothing: 'did_not_get_any_response',
  failed: 'wentWrong',
};

/** Listens to the viewer and shows what was understood so far. */
export function VoiceSearch({ onSubmit, crossPress }: VoiceSearchProps) {
  const text = useText();
  const { status, transcript, toggleStartStop } = useDictation(onSubmit);
  const isListening = status === 'listening';

  useBack(() => {
    crossPress();
    return true;
  });
  useKeys((key) => {
    if (key === 'Escape') crossPress();
    return key === 'Escape';
  });

  return (
    <View style={styles.view}>
      <IconButton icon="Close" label={text('close')} onPress={crossPress} style={styles.close} />
      <View style={styles.centre}>
        {isListening && <Pulse />}
        <Button
          aria-label={text(isListening ? 'done' : 'try_again')}
          onPress={toggleStartStop}
          style={styles.button}
        >
          <Icon name="Microphone" size={normalize(40)} color={COLORS.COLOR_FFFFFFE6} />
        </Button>
      </View>
      <Text aria-live="polite" style={styles.text}>
        {trimText(transcript) || text(statusTexts[status])}
      </Text>
    </View>
  );
}

/** How far the rings grow, and how faint they begin. */
const rings = [
  { scale: 1.7, opacity: 0.4 },
  { scale: 2.25, opacity: 0.5 },
];

function Pulse() {
  const reducedMotion = useReducedMotion();
  const [growth] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (reducedMotion) return;
    const motion = Animated.loop(
      Animated.timing(growth, {
        toValue: 1,
        delay: 500,
        duration: 2000,
        easing: Easing.out(Easing.quad),
        useNativeDriver: hasNativeDriver,
      }),
    );
    motion.start();
    return () => motion.stop();
  }, [growth, reducedMotion]);

  if (reducedMotion) return null;
  return rings.map(({ scale, opacity }) => (
    <Animated.View
      key={scale}
      style={[
        styles.ring,
        {
          opacity: growth.interpolate({ inputRange: [0, 1], outputRange: [opacity, 0] }),
          transform: [
            { scale: growth.interpolate({ inputRange: [0, 1], outputRange: [1, scale] }) },
          ],
        },
      ]}
    />
  ));
}

const size = normalize(84);

const styles = StyleSheet.create({
  view: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: '5%' },
  close: { position: 'absolute', top: normalize(8), right: normalize(24), margin: 0 },
  centre: { width: size, height: size },
  ring: {
    ...StyleSheet.absoluteFill,
    borderRadius: size / 2,
    backgroundColor: COLORS.COLOR_5687E6CC,
  },
  button: {
    width: size,
    height: size,
    borderRadius: size / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.COLOR_5687E6CC,
  },
  text: {
    minHeight: normalize(120),
    marginTop: normalize(60),
    color: COLORS.COLOR_FFFFFFE6,
    fontFamily: FONTS.ROBOTO_MEDIUM,
    fontSize: normalizeFont(20),
    textAlign: 'center',
  },
});
