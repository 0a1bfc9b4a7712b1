import { useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import { normalize, normalizeHeight, useCountdown } from '#/components';
import { TvButton } from '#/components/television';
import { useText } from '#/localisation';
import { FocusGroup, focus } from '#/platform/focus/remote';
import { useSkipOffer } from '#/player/controls/useSkipOffer';
import { edge } from '../parts/sizes';
import { OFFER, PICTURE, PLAY } from './focusIds';

type Answer = ReturnType<typeof useSkipOffer>['answers'][number];

const AnswerButton = ({ label, press }: Answer) => (
  <TvButton buttonText={useText()(label)} onPress={press} />
);

/** Tells how long it will wait. */
function WaitingButton({ label, press, pressesItselfAfter = 0 }: Answer) {
  const text = useText();
  const { left } = useCountdown(pressesItselfAfter, press);
  return <TvButton preferredFocus buttonText={`${text(label)} · ${left}`} onPress={press} />;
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
      {answers.map(({ press, ...answer }) => {
        const AnyButton = answer.pressesItselfAfter ? WaitingButton : AnswerButton;
        return <AnyButton key={answer.label} {...answer} press={answered(press)} />;
      })}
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
