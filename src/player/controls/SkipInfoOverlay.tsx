/*
 * Fades in the answers of the current skip offer as a row of pill buttons near the lower right
 * corner. `useSkipOffer` decides whether there is an offer and what each answer does, while the
 * code here only places and draws them.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/components';
import { useText } from '#/localisation';
import { scaled } from '../scaled';
import { FadingLayer } from '../shell/FadingLayer';
import { PillButton } from './PillButton';
import { useSkipOffer } from './useSkipOffer';

/** The skip buttons stay visible when the controls are hidden. */
export function SkipInfoOverlay() {
  const text = useText();
  const insets = useSafeAreaInsets();
  // Labels serve as keys, so they must differ within one offer. A label that stays keeps its
  // button mounted, and with it a running countdown.
  const { isShown, answers } = useSkipOffer();
  return (
    <FadingLayer isShown={isShown} milliseconds={isShown ? 400 : 250}>
      <View
        style={[
          styles.buttons,
          { right: insets.right + scaled(20), bottom: insets.bottom + scaled(104) },
        ]}
      >
        {answers.map(({ label, press, pressesItselfAfter }) => (
          <PillButton
            key={label}
            title={text(label)}
            onPress={press}
            pressesItselfAfter={pressesItselfAfter}
            fillColor={colors.success}
          />
        ))}
      </View>
    </FadingLayer>
  );
}

const styles = StyleSheet.create({
  buttons: { position: 'absolute', flexDirection: 'row', gap: scaled(12) },
});
