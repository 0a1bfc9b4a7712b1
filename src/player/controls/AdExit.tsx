import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLORS, IconButton } from '#/components';
import { useText } from '#/localisation';
import { usePlayer } from '../PlayerContext';
import { ICON, scaled } from '../scaled';

/**
 * Shown during advertisements that aren't part of the stream. The video view draws its own buttons over them, but none
 * that closes the player.
 */
export function AdExit() {
  const text = useText();
  const { onBackPress } = usePlayer();
  const { left } = useSafeAreaInsets();
  return (
    <IconButton
      size={ICON}
      icon="BackArrow"
      label={text('back')}
      onPress={onBackPress}
      style={[styles.button, { left: left + scaled(20) }]}
    />
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    top: scaled(20),
    borderRadius: scaled(24),
    backgroundColor: COLORS.COLORS_0000006B,
  },
});
