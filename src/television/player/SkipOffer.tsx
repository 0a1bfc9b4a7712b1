import { useEffect, useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import { normalize, normalizeHeight, useCountdown } from '#/components';
import { TvButton } from '#/components/television';
import { useText } from '#/localisation';
import { FocusGroup, focus } from '#/platform/focus/remote';
import { useSkipOffer } from '#/player/controls/useSkipOffer';
import { edge } from '../parts/sizes';
import { OFFER, PICTURE, PLAY } from './focusIds';

type Answer = ReturnType<typeof useSkipOffer>['answers'][number];

interface AnswerButtonProps extends Answer {
  preferredFocus: boolean;
}

/** Tells how long it will wait, if it presses itself. */
function AnswerButton({
  label,
  press,
  pressesItselfAfter = Number.POSITIVE_INFINITY,
  preferredFocus,
}: AnswerButtonProps) {
  const text = useText()(label);
  const { left, restart } = useCountdown(pressesItselfAfter, press);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it begins anew after a pause, not at each redraw
  useEffect(restart, [pressesItselfAfter]);
  return (
    <TvButton
      preferredFocus={preferredFocus}
      buttonText={Number.isFinite(left) ? `${text} · ${left}` : text}
      onPress={press}
    />
  );
}

/** The buttons that skip a part of the title. They take the focus as they come, and stay when the controls go. */
export function SkipOffer({ areControlsShown }: { areControlsShown: boolean }) {
  const { isShown, answers } = useSkipOffer();
  useLayoutEffect(() => {
    if (isShown) focus(OFFER);
  }, [isShown]);
  if (!isShown) return null;

  const answered = (press: () => void) => () => {
    press();
    focus(areControlsShown ? PLAY : PICTURE);
  };
  return (
    <FocusGroup remember focusId={OFFER} style={styles.offer}>
      {answers.map(({ press, ...answer }, index) => (
        <AnswerButton
          key={answer.label}
          {...answer}
          press={answered(press)}
          preferredFocus={index === answers.length - 1}
        />
      ))}
    </FocusGroup>
  );
}

const styles = StyleSheet.create({
  offer: {
    position: 'absolute',
    right: edge.x,
    bottom: normalizeHeight(310),
    flexDirection: 'row',
    gap: normalize(28),
  },
});
