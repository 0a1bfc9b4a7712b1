/*
 * Starts following a receiver when the component mounts and stops when it unmounts, and draws the
 * button that opens the choice of receivers. The receiver's state comes back through `control$`,
 * so the colour of the icon follows from what `followReceiver` writes there.
 */
import { useEffect, useRef } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { colors, IconButton } from '#/components';
import { useText } from '#/localisation';
import { canCast, showReceivers } from '#/platform/casting';
import platformFlags from '#/platform/flags';
import { useField } from '#/utils/observableRecord';
import { usePlayer } from '../PlayerContext';
import { ICON } from '../scaled';
import { followReceiver } from './followReceiver';

/** Not only a button: while it is mounted, a connected receiver plays the video. */
export function Casting({ customStyle }: { customStyle?: StyleProp<ViewStyle> }) {
  const text = useText();
  const player = usePlayer();
  const { control$, playerEvents, onBackPress, metaData } = player;
  // Refreshed on each render and read only when a video is loaded. As a dependency of the effect,
  // new metadata would run the cleanup, which stops the receiver and ends its session.
  const content = useRef(metaData);
  content.current = metaData;
  useEffect(
    () => followReceiver({ control$, playerEvents, onBackPress }, () => content.current),
    [control$, playerEvents, onBackPress],
  );
  const isAirPlay = useField(control$, 'airplayConnected');

  // Has to stay below the hooks, which React needs in the same order on each render. The effect
  // runs even when no button is drawn.
  if (!canCast()) return null;
  return (
    <IconButton
      size={ICON}
      icon={platformFlags.isIOS ? 'AirPlay' : 'Cast'}
      label={text('play_on_another_screen')}
      color={isAirPlay ? colors.accent : colors.text}
      onPress={showReceivers}
      style={[styles.button, customStyle]}
    />
  );
}

const styles = StyleSheet.create({ button: { marginRight: '6%' } });
