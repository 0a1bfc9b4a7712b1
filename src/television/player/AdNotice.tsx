import { StyleSheet, Text } from 'react-native';
import { colors, normalize, typography } from '#/components';
import { useText } from '#/localisation';
import type { ServerAd } from '#/player/advertising/adPods';
import { usePlayer } from '#/player/PlayerContext';
import { formatTimeSecondsToHMS_V2 } from '#/utils/duration';
import { useField } from '#/utils/observableRecord';
import { edge } from '../parts/sizes';

/** How long an advertisement still lasts. */
export function AdNotice({ ad }: { ad: ServerAd }) {
  const text = useText();
  const secondsLeft = Math.max(0, ad.endTime - useField(usePlayer().control$, 'currentTime'));
  return (
    <Text style={styles.notice}>
      {`${text('advertisement')} · ${formatTimeSecondsToHMS_V2(secondsLeft)}`}
    </Text>
  );
}

const styles = StyleSheet.create({
  notice: {
    ...typography.label,
    position: 'absolute',
    left: edge.x,
    bottom: edge.y,
    paddingHorizontal: normalize(20),
    paddingVertical: normalize(8),
    borderRadius: normalize(8),
    overflow: 'hidden',
    backgroundColor: colors.shade,
    fontVariant: ['tabular-nums'],
  },
});
