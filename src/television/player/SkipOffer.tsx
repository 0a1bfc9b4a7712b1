import { useEffect, useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import { colors, normalize, normalizeHeight, useCountdown } from '#/components';
import { TvButton } from '#/components/television';
import { useText } from '#/localisation';
import { FocusGroup, focus } from '#/platform/focus/remote';
import { useSkipOffer } from '#/player/controls/useSkipOffer';
import { edge } from '../parts/sizes';
import { OFFER, PICTURE, PLAY } from './focusIds';

type Answer = ReturnType<typeof useSkipOffer>['answers'][number];

const idOf = (answer?: Answer) => answer && `${OFFER}-${answer.label}`;

function AnswerButton(answer: Answer) {
  const { label, press, pressesItselfAfter = Number.POSITIVE_INFINITY } = answer;
  const text = useText()(label);
  const { left, restart } = useCountdown(pressesItselfAfter, press);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the countdown restarts after a pause, not in each render
  useEffect(restart, [pressesItselfAfter]);
  return (
    <TvButton
      focusId={idOf(answer)}
      buttonText={Number.isFinite(left) ? `${text} · ${left}` : text}
      onPress={press}
      style={styles.answer}
    />
  );
}

interface SkipOfferProps {
  areControlsShown: boolean;
  /** Returns whether the next press is meant for one of the controls. */
  isAiming: () => boolean;
}

/** Buttons such as "Skip intro". They are shown even while the controls are hidden. */
export function SkipOffer({ areControlsShown, isAiming }: SkipOfferProps) {
  const { isShown, answers } = useSkipOffer();
  useLayoutEffect(() => {
    if (isShown && !(areControlsShown && isAiming())) focus(OFFER);
  }, [isShown, areControlsShown, isAiming]);
  if (!isShown) return null;

  const answered = (press: () => void) => () => {
    press();
    focus(areControlsShown ? PLAY : PICTURE);
  };
  return (
    <FocusGroup remember focusId={OFFER} begin={idOf(answers.at(-1))} style={styles.offer}>
      {answers.map(({ press, ...answer }) => (
        <AnswerButton key={answer.label} {...answer} press={answered(press)} />
      ))}
    </FocusGroup>
  );
}

const styles = StyleSheet.create({
  offer: {
    position: 'absolute',
    right: edge.x,
    // Leaves space for the time that the seek bar shows above itself while it has the focus.
    bottom: normalizeHeight(350),
    flexDirection: 'row',
    gap: normalize(28),
  },
  // Dark, so that the text is readable on any picture.
  answer: { backgroundColor: colors.shade },
});
