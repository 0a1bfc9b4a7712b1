/*
 * Asks the viewer whether to go on, and closes the player if no answer comes. `useIdleQuestion`
 * supplies the question and the wait in seconds. The stop button gets that wait and presses itself
 * when it is over, so a timeout takes the same path as a press on "stop watching". The checkbox
 * flips a flag in the store and neither answers the question nor closes the prompt.
 */
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button, COLORS, FONTS, Icon, typography, useCountdown } from '#/components';
import { useText } from '#/localisation';
import { readOut } from '#/platform/readOut';
import { store, useAppSelector } from '#/store';
import { toggleInactivePlaybackPromptCheckbox } from '#/store/miscellaneous';
import { secondsToTimeString } from '#/utils/duration';
import { usePlayer } from '../../PlayerContext';
import { playerTextSizes, scaled } from '../../scaled';
import { PillButton } from '../PillButton';
import { useIdleQuestion } from './useIdleQuestion';

/**
 * Just displays the time; the closing is done by the stop button, which gets the same number of
 * seconds. The countdown lives in a component of its own, so its state changes render this line
 * again and not the whole prompt.
 */
function TimeLeft({ seconds }: { seconds: number }) {
  const text = useText();
  const { left } = useCountdown(seconds);
  return (
    <Text style={styles.label}>
      {text('auto_close_after', { time: secondsToTimeString(left) })}
    </Text>
  );
}

type InactivePlaybackPromptProps = {
  /**
   * Called when the viewer chooses to go on. `PlayerPanel` passes its `onClose` here, so the
   * answer closes the prompt.
   */
  onContinue: () => void;
  /** Also shows the time left until the player closes. */
  hasClock?: boolean;
};

/** Asks whether somebody still watches. Without an answer the player closes. */
export function InactivePlaybackPrompt({
  onContinue,
  hasClock = false,
}: InactivePlaybackPromptProps) {
  const text = useText();
  const { onBackPress } = usePlayer();
  const { question, wait } = useIdleQuestion();
  const isSilenced = useAppSelector((state) => state.miscellaneous.inactivePlaybackPromptCheckbox);

  // Runs again when the question changes, for example with a new title, but not when the checkbox
  // is toggled. What `readOut` returns becomes the cleanup of the effect, so it has to be a
  // function or undefined.
  useEffect(() => readOut(question), [question]);

  return (
    <View style={styles.prompt}>
      <View role="alert" aria-live="polite">
        <Text role="heading" style={styles.question}>
          {question}
        </Text>
      </View>
      <Button
        role="checkbox"
        aria-checked={isSilenced}
        onPress={() => store.dispatch(toggleInactivePlaybackPromptCheckbox())}
        style={styles.silence}
      >
        <View style={styles.box}>{isSilenced && <Icon name="Check" size={scaled(16)} />}</View>
        <Text style={styles.label}>{text('do_not_ask_again')}</Text>
      </Button>
      <View style={styles.answers}>
        <PillButton preferredFocus title={text('continue_watching')} onPress={onContinue} />
        <PillButton title={text('stop_watching')} onPress={onBackPress} pressesItselfAfter={wait} />
      </View>
      {hasClock && <TimeLeft seconds={wait} />}
    </View>
  );
}

const styles = StyleSheet.create({
  prompt: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaled(16),
    padding: scaled(24),
    backgroundColor: COLORS.COLOR_000000CC,
  },
  question: {
    ...typography.title,
    fontSize: playerTextSizes.title,
    textAlign: 'center',
  },
  silence: {
    minHeight: scaled(44),
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaled(10),
  },
  box: {
    width: scaled(20),
    height: scaled(20),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: scaled(4),
    borderColor: COLORS.COLOR_FFFFFF99,
  },
  label: {
    color: COLORS.COLOR_FFFFFFE5,
    fontFamily: FONTS.ROBOTO_MEDIUM,
    fontSize: playerTextSizes.regular,
  },
  answers: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: scaled(16) },
});
