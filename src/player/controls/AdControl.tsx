/*
 * Draws the controls for one advertisement from the position and pause state in `control$`. The
 * buttons and the remaining time lie in a layer that fades in after mounting and out just before
 * the end, while the progress bar lies outside it and stays visible. Both are worked out anew
 * whenever `currentTime` changes; the component keeps no clock of its own.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button, COLORS, colors, IconButton, typography } from '#/components';
import { useText } from '#/localisation';
import { openLink } from '#/platform/system';
import { formatTimeSecondsToHMS_V2 } from '#/utils/duration';
import { useField } from '#/utils/observableRecord';
import type { ServerAd } from '../advertising/adPods';
import { usePlayer } from '../PlayerContext';
import { ICON, playerTextSizes, scaled } from '../scaled';
import { FadingLayer } from '../shell/FadingLayer';
import { Fill } from './Fill';
import { PlayPauseButton } from './PlayPauseButton';
import { shareAt } from './shareAt';

/** The video view reports its position at this interval. */
const PROGRESS_MILLISECONDS = 500;

/**
 * The times of `ad` are seconds on the same timeline as `currentTime`, as they are subtracted from
 * each other.
 */
interface AdControlProps {
  ad: ServerAd;
  /** Opens the advertiser's page. The default opens it outside the app. */
  openAdvertiser?: (address: string) => void;
}

/** Shown during an advertisement that is part of the stream. It can be paused, but not skipped. */
export function AdControl({ ad, openAdvertiser = openLink }: AdControlProps) {
  const text = useText();
  const { control$, onBackPress } = usePlayer();
  const insets = useSafeAreaInsets();
  const currentTime = useField(control$, 'currentTime');
  const isPaused = useField(control$, 'isPaused');
  // False in the first render and true right after it, so the layer starts hidden and has a change
  // to animate.
  const [hasBegun, setHasBegun] = useState(false);
  useEffect(() => setHasBegun(true), []);

  // With an end at 130 and a position of 118, 12 seconds are left. A position past the end gives
  // 0, not a negative time.
  const secondsLeft = Math.max(0, ad.endTime - currentTime);
  // With 0.4 seconds left, 400 is less than 500: no further report may come before the end, so the
  // fade has to start now. While paused the layer stays, because the viewer needs its button to
  // resume.
  const isEnding = !isPaused && secondsLeft * 1000 < PROGRESS_MILLISECONDS;
  // Only the first address is used. If the list is missing or empty, this is undefined and the
  // button isn't drawn.
  const [address] = ad.clickThrough?.beaconUrls ?? [];

  // The key gives each advertisement a new `Fill`, which starts at zero instead of shrinking back
  // from the previous one. Its linear motion lasts as long as the interval between reports, so the
  // bar moves steadily and not in steps.
  return (
    <View style={styles.layer}>
      <FadingLayer isShown={hasBegun && !isEnding} milliseconds={300}>
        <View style={styles.shade} />
        <View style={styles.middle}>
          <PlayPauseButton />
        </View>
        <View style={[styles.top, { left: insets.left, right: insets.right }]}>
          <IconButton size={ICON} icon="BackArrow" label={text('back')} onPress={onBackPress} />
          <Text style={styles.notice}>
            {`${text('advertisement')} · ${formatTimeSecondsToHMS_V2(secondsLeft)}`}
          </Text>
          {!!address && (
            <Button onPress={() => openAdvertiser(address)} style={styles.more}>
              <Text style={styles.moreText}>{text('Learn More')}</Text>
            </Button>
          )}
        </View>
      </FadingLayer>
      <View style={styles.progress}>
        <Fill
          key={ad.adId}
          share={shareAt(currentTime - ad.startTime, ad.totalAdDuration)}
          milliseconds={PROGRESS_MILLISECONDS}
          color={COLORS.COLOR_FFDF00}
        />
      </View>
    </View>
  );
}

/**
 * 'box-none' on the layers lets touches between the buttons reach what lies below.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  // Darkens the picture, so that the white icons can be seen on a bright advertisement.
  shade: {
    ...StyleSheet.absoluteFill,
    backgroundColor: COLORS.COLORS_0000006B,
    pointerEvents: 'none',
  },
  middle: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  top: {
    position: 'absolute',
    top: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: scaled(20),
    pointerEvents: 'box-none',
  },
  notice: {
    ...typography.label,
    flex: 1,
    marginHorizontal: scaled(16),
    fontSize: playerTextSizes.regular,
    fontVariant: ['tabular-nums'],
  },
  more: {
    paddingHorizontal: scaled(14),
    paddingVertical: scaled(8),
    borderRadius: scaled(6),
    backgroundColor: colors.shade,
  },
  moreText: {
    ...typography.strong,
    fontSize: playerTextSizes.regular,
  },
  progress: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: scaled(5),
  },
});
