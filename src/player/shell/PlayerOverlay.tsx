/*
 * Spreads the player's controls over the height of the screen, inside the safe area at the sides
 * and the bottom. Nothing is rendered while `playerState` is 'STOP'.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useField } from '#/utils/observableRecord';
import { BottomSection, MiddleSection } from '../controls';
import { usePlayer } from '../PlayerContext';
import { TopSection } from './TopSection';

/**
 * Created once, so React gets the same element at each render and can skip these sections when
 * only the overlay renders again.
 */
const usualSections = (
  <>
    <TopSection />
    <MiddleSection />
    <BottomSection />
  </>
);

export function PlayerOverlay({ children = usualSections }: { children?: ReactNode }) {
  const { control$ } = usePlayer();
  const insets = useSafeAreaInsets();
  if (useField(control$, 'playerState') === 'STOP') return null;
  return (
    <View
      style={[
        styles.overlay,
        { paddingLeft: insets.left, paddingRight: insets.right, paddingBottom: insets.bottom },
      ]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: { flex: 1, justifyContent: 'space-between' },
});
