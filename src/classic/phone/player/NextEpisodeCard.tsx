import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button, COLORS, colors, Icon, normalize, textSizes, typography } from '#/components';
import { useText } from '#/localisation';
import type { ShellProps } from '#/player/types';
import { useField } from '#/utils/observableRecord';
import { useParts, usePlayer } from './parts';

/** The next episode is offered after this share of the current episode. */
const LATE = 0.95;
/** The offer disappears this many seconds before the end. At the end, the next episode starts by itself. */
const LEAST_SECONDS_LEFT = 30;

export const shouldActivateNextEpisodeOverlay = (position: number, duration: number) =>
  position / duration > LATE && duration - position >= LEAST_SECONDS_LEFT;

export function useOffersNextEpisode() {
  const { control$ } = usePlayer();
  const hasNext = useParts().useHasNextEpisode();
  const isTime = shouldActivateNextEpisodeOverlay(
    useField(control$, 'currentTime'),
    useField(control$, 'duration'),
  );
  return isTime && hasNext;
}

/** Moving the mouse shows the controls, which hide the card. This delay gives the viewer time to click the card. */
const ARRIVAL_MILLISECONDS = 1500;

/** The card is hidden while the viewer uses the controls, which also have a button for the next episode. */
export function NextEpisodeCard({ overlay }: Pick<ShellProps, 'overlay'>) {
  const text = useText();
  const { FadingLayer } = useParts();
  const { metaData, playNextEpisode } = usePlayer();
  const { right, bottom } = useSafeAreaInsets();
  const offersNextEpisode = useOffersNextEpisode();
  const areControlsShown = useField(overlay.visibility, 'isShown');
  const [areControlsUsed, setControlsUsed] = useState(areControlsShown);
  useEffect(() => {
    const change = () => setControlsUsed(areControlsShown);
    const timer = setTimeout(change, areControlsShown ? ARRIVAL_MILLISECONDS : 0);
    return () => clearTimeout(timer);
  }, [areControlsShown]);
  return (
    <FadingLayer isShown={offersNextEpisode && !areControlsUsed} milliseconds={300}>
      <Button
        aria-label={text('nextEpisode')}
        onPress={playNextEpisode}
        style={[styles.card, { right: right + EDGE, bottom: bottom + EDGE }]}
      >
        <Image source={metaData.posterUrl} contentFit="cover" style={StyleSheet.absoluteFill} />
        <LinearGradient colors={shade} style={styles.shade}>
          <Icon name="Play" filled size={normalize(28)} />
        </LinearGradient>
        <Text style={styles.title}>{text('nextEpisode')}</Text>
      </Button>
    </FadingLayer>
  );
}

const shade = [COLORS.COLOR_000000B3, COLORS.COLOR_00000000, COLORS.COLOR_000000B3] as const;

const EDGE = normalize(20);

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    width: normalize(170),
    height: normalize(110),
    borderRadius: normalize(8),
    overflow: 'hidden',
  },
  shade: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: {
    ...typography.strong,
    paddingVertical: normalize(5),
    backgroundColor: colors.accentGround,
    fontSize: textSizes.small,
    textAlign: 'center',
  },
});
