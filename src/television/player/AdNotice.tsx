import { StyleSheet, Text } from 'react-native';
import { COLORS, FONTS, normalize } from '#/components';
import { useText } from '#/localisation';
import type { ServerAd } from '#/player/advertising/adPods';
import { usePlayer } from '#/player/PlayerContext';
import { formatTimeSecondsToHMS_V2 } from '#/utils/duration';
import { useField } from '#/utils/observableRecord';
import { edge, textSizes } from '../parts/sizes';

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
    position: 'absolute',
    left: edge.x,
    bottom: edge.y,
    paddingHorizontal: normalize(20),
    paddingVertical: normalize(8),
    borderRadius: normalize(8),
    overflow: 'hidden',
    color: COLORS.COLOR_FFFFFF,
    backgroundColor: COLORS.COLOR_000000B3,
    fontFamily: FONTS.ROBOTO_MEDIUM,
    fontSize: textSizes.small,
    fontVariant: ['tabular-nums'],
  },
});
