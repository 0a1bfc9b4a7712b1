import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLORS } from '#/components';
import { useText } from '#/localisation';
import { useField, useFieldChange } from '#/utils/observableRecord';
import type { PlayerSkipMode } from '../constants';
import { usePlayer } from '../PlayerContext';
import { scaled } from '../scaled';
import { FadingLayer } from '../shell/FadingLayer';
import { PillButton } from './PillButton';

const NEXT_EPISODE_SECONDS = 10;

/** Offers to skip the part of a title that plays now. The buttons stay when the controls go. */
export function SkipInfoOverlay() {
  const text = useText();
  const { control$, metaData, seekTo, playNextEpisode } = usePlayer();
  const insets = useSafeAreaInsets();
  const mode = useField(control$, 'skipInfoMode');
  /** What the buttons are for, also while they fade. */
  const [offer, setOffer] = useState<PlayerSkipMode>(mode);
  const [isAnswered, setIsAnswered] = useState(false);
  useFieldChange(control$, 'skipInfoMode', (next) => {
    setIsAnswered(false);
    if (next !== 'NONE') setOffer(next);
  });
  const isShown = mode !== 'NONE' && !isAnswered;

  const answer = (action?: () => void) => () => {
    setIsAnswered(true);
    action?.();
  };
  const skip = (part: 'skipRecap' | 'skipIntro') =>
    answer(() => {
      const endTime = metaData.skipInfo?.[part]?.endTime;
      if (endTime !== undefined) seekTo(endTime);
    });

  return (
    <FadingLayer isShown={isShown} milliseconds={isShown ? 400 : 250}>
      <View
        style={[
          styles.buttons,
          { right: insets.right + scaled(20), bottom: insets.bottom + scaled(104) },
        ]}
      >
        {offer === 'RECAP' && <PillButton title={text('skip_recap')} onPress={skip('skipRecap')} />}
        {offer === 'INTRO' && <PillButton title={text('skip_intro')} onPress={skip('skipIntro')} />}
        {offer === 'CREDIT' && (
          <>
            <PillButton title={text('watch_credit')} onPress={answer()} />
            <PillButton
              title={text('next_episode')}
              onPress={answer(playNextEpisode)}
              pressesItselfAfter={isShown ? NEXT_EPISODE_SECONDS : undefined}
              fillColor={COLORS.COLORS_31D37F}
            />
          </>
        )}
      </View>
    </FadingLayer>
  );
}

const styles = StyleSheet.create({
  buttons: { position: 'absolute', flexDirection: 'row', gap: scaled(12) },
});
