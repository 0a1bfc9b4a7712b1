import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button, COLORS, colors, Icon, normalize, normalizeFont, typography } from '#/components';
import { useText } from '#/localisation';
import type { ShellProps } from '#/player/types';
import { useField } from '#/utils/observableRecord';
import { useParts, usePlayer } from './parts';

/** The share of an episode after which the next one is offered. */
const LATE = 0.95;
/** In its last seconds it leads on by itself. */
const LEAST_SECONDS_LEFT = 30;

export const shouldActivateNextEpisodeOverlay = (position: number, duration: number) =>
  position / duration > LATE && duration - position >= LEAST_SECONDS_LEFT;

/** Whether it is time to offer the next episode. */
export function useIsLeadingOn() {
  const { control$, metaData } = usePlayer();
  const isTime = shouldActivateNextEpisodeOverlay(
    useField(control$, 'currentTime'),
    useField(control$, 'duration'),
  );
  return isTime && metaData.isLastEpisode === false;
}

/** A mouse shows the controls on its way to the card, which has to be there when it arrives. */
const ARRIVAL_MILLISECONDS = 1500;

/** Offers the next episode while nobody uses the controls, which have a button for it. */
export function NextEpisodeCard({ overlay }: Pick<ShellProps, 'overlay'>) {
  const text = useText();
  const { FadingLayer } = useParts();
  const { metaData, playNextEpisode } = usePlayer();
  const { right, bottom } = useSafeAreaInsets();
  const isLeadingOn = useIsLeadingOn();
  const areControlsShown = useField(overlay.visibility, 'isShown');
  const [areControlsUsed, setControlsUsed] = useState(areControlsShown);
  useEffect(() => {
    const change = () => setControlsUsed(areControlsShown);
    const timer = setTimeout(change, areControlsShown ? ARRIVAL_MILLISECONDS : 0);
    return () => clearTimeout(timer);
  }, [areControlsShown]);
  return (
    <FadingLayer isShown={isLeadingOn && !areControlsUsed} milliseconds={300}>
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
    backgroundColor: colors.accent,
    fontSize: normalizeFont(14),
    textAlign: 'center',
  },
});
