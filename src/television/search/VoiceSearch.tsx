/*
 * Shows a full-screen modal for dictating a search, with the current line of text beside a
 * microphone button and a close button. `useDictation` takes `onSubmit` and returns the text, the
 * listening state and the toggle, so the component holds no state itself. The Back key and the
 * close button both end in `onClose`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { COLORS, CustomModal, normalize, normalizeHeight, typography } from '#/components';
import { Pulse } from '#/flows/search/Pulse';
import { useDictation } from '#/flows/search/useDictation';
import { useText } from '#/localisation';
import { RoundIconButton } from './RoundIconButton';

type VoiceSearchProps = { onSubmit: (transcript: string) => void; onClose: () => void };

export function VoiceSearch({ onSubmit, onClose }: VoiceSearchProps) {
  const text = useText();
  // `isListening` decides whether the pulse is drawn and which label the microphone has: "done"
  // while listening, "try_again" otherwise. The press handler is the same toggle in both states,
  // so label and action stay in step only through this flag.
  const { isListening, line, toggleStartStop } = useDictation(onSubmit);
  return (
    <CustomModal showModal type="fade" isFullScreen onBackPressed={onClose}>
      <View style={styles.band}>
        <Text aria-live="polite" numberOfLines={2} style={styles.line}>
          {line}
        </Text>
        <View>
          {isListening && <Pulse />}
          <RoundIconButton
            icon="Microphone"
            label={text(isListening ? 'done' : 'try_again')}
            preferredFocus
            onPress={toggleStartStop}
          />
        </View>
        <RoundIconButton icon="Close" label={text('close')} onPress={onClose} />
      </View>
    </CustomModal>
  );
}

const styles = StyleSheet.create({
  band: {
    minHeight: normalizeHeight(200),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalize(50),
    marginVertical: 'auto',
    backgroundColor: COLORS.COLOR_0B1C34,
  },
  line: {
    ...typography.heading,
    width: '50%',
  },
});
