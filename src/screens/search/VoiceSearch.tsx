/*
 * Takes the place of the page body while the viewer speaks. useDictation provides the state, the
 * line of text to show and the action of the round button, and gets onSubmit to deliver the
 * transcript. The close button, the back action and the Escape key all end in crossPress, and the
 * parent then removes this view.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Button, COLORS, FONTS, Icon, IconButton, normalize, textSizes } from '#/components';
import { Pulse } from '#/flows/search/Pulse';
import { useDictation } from '#/flows/search/useDictation';
import { useText } from '#/localisation';
import { useBack } from '#/platform/focus';
import { useKeys } from '#/platform/keys';

interface VoiceSearchProps {
  onSubmit: (transcript: string) => void;
  crossPress: () => void;
}

export function VoiceSearch({ onSubmit, crossPress }: VoiceSearchProps) {
  const text = useText();
  const { isListening, line, toggleStartStop } = useDictation(onSubmit);

  // Returns true to mark the press as handled, as with React Native's BackHandler, so that going
  // back closes the voice search and not the whole page.
  useBack(() => {
    crossPress();
    return true;
  });
  // Claims only Escape; for other keys the result is false.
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
        {line}
      </Text>
    </View>
  );
}

/**
 * Shared by the button and the frame around it, so both keep the same area. Half of it as the
 * radius makes the button a circle.
 */
const size = normalize(84);

const styles = StyleSheet.create({
  view: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: '5%' },
  close: { position: 'absolute', top: normalize(8), right: normalize(24), margin: 0 },
  centre: { width: size, height: size },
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
    fontSize: textSizes.heading,
    textAlign: 'center',
  },
});
