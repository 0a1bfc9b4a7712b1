/*
 * Counts down the rest of an advertisement in the lower left corner of the picture. The end comes
 * with the `ad` prop and the position from the player's `control$`, so each new position renders
 * the notice again. A pause adds an icon in front of the text.
 */
import { StyleSheet, Text, View } from 'react-native';
import { colors, Icon, normalize, typography } from '#/components';
import { useText } from '#/localisation';
import type { ServerAd } from '#/player/advertising/adPods';
import { usePlayer } from '#/player/PlayerContext';
import { formatTimeSecondsToHMS_V2 } from '#/utils/duration';
import { useField } from '#/utils/observableRecord';
import { edge } from '../parts/sizes';

export function AdNotice({ ad }: { ad: ServerAd }) {
  const text = useText();
  const { control$ } = usePlayer();
  const isPaused = useField(control$, 'isPaused');
  // With an end at 95 and a position of 80, 15 seconds are left. A position past the end, such as
  // 96, gives 0 instead of -1.
  const secondsLeft = Math.max(0, ad.endTime - useField(control$, 'currentTime'));
  return (
    <View style={styles.notice}>
      {isPaused && <Icon name="Pause" filled size={normalize(32)} color={colors.light} />}
      <Text style={styles.text}>
        {`${text('advertisement')} · ${formatTimeSecondsToHMS_V2(secondsLeft)}`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: {
    position: 'absolute',
    left: edge.x,
    bottom: edge.y,
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(10),
    paddingHorizontal: normalize(20),
    paddingVertical: normalize(8),
    borderRadius: normalize(8),
    backgroundColor: colors.shade,
  },
  text: { ...typography.label, fontVariant: ['tabular-nums'] },
});
