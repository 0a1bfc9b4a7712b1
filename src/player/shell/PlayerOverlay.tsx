import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLORS } from '#/components';
import { useField } from '#/utils/observableRecord';
import { BottomSection, MiddleSection } from '../controls';
import { usePlayer } from '../PlayerContext';
import { TopSection } from './TopSection';

/** The controls over the picture. Without something to control there are none. */
export function PlayerOverlay() {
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
      <TopSection />
      <MiddleSection />
      <BottomSection />
    </View>
  );
}

const styles = StyleSheet.create({
  // White icons have to stand out from a white picture too.
  overlay: { flex: 1, justifyContent: 'space-between', backgroundColor: COLORS.COLORS_0000006B },
});
