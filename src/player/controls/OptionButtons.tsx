/*
 * Renders the row of player options, such as speed, tracks and quality, each only if its feature
 * flag is on. A press either opens a panel through `openPanel` or calls an action of the player
 * directly. `Option` draws one button and chooses its layout from the window width, while
 * `OptionButtons` picks the options and reads the selected quality and the credits state from
 * `control$`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Button, COLORS, colors, FONTS, Icon, type IconName, typography } from '#/components';
import { useText } from '#/localisation';
import { useField } from '#/utils/observableRecord';
import type { PlayerModalType } from '../constants';
import { usePlayer } from '../PlayerContext';
import { playerTextSizes, scaled } from '../scaled';
import { qualityTitle } from './qualityTitle';
import { useHasNextEpisode } from './useHasNextEpisode';

type OptionProps = {
  /** A text key for `useText`. */
  label: string;
  /**
   * A node rather than an icon name, because the quality option passes a framed text here.
   */
  icon: ReactNode;
  onPress: () => void;
};

/** Window widths from which the buttons have a text below or beside their icon. */
const ROOM_BELOW = scaled(600);
/**
 * Three layouts result: below `ROOM_BELOW` only the icon, from there on the text under it, and
 * from `ROOM_BESIDE` the text next to it. `ROOM_BESIDE` has to stay the larger one, because the
 * wide style alone doesn't render a text.
 */
const ROOM_BESIDE = scaled(880);

/**
 * The label is also given as `aria-label`, so the button keeps its name in narrow windows where no
 * text is rendered.
 */
export function Option({ label, icon, onPress }: OptionProps) {
  const text = useText();
  const { width } = useWindowDimensions();
  const isBeside = width >= ROOM_BESIDE;
  return (
    <Button
      aria-label={text(label)}
      onPress={onPress}
      style={[styles.option, isBeside && styles.wideOption]}
    >
      {icon}
      {width >= ROOM_BELOW && (
        <Text numberOfLines={1} style={[styles.label, isBeside && styles.wideLabel]}>
          {text(label)}
        </Text>
      )}
    </Button>
  );
}

/**
 * `ICON` is declared further down. That works because this function first runs during a render,
 * when the whole module has been evaluated.
 */
const icon = (name: IconName) => <Icon name={name} size={ICON} />;

export function OptionButtons() {
  const player = usePlayer();
  const { control$, playerFeatureConfig: features } = player;
  const quality = useField(control$, 'selectedVideoTrack');
  // During the credits, `SkipInfoOverlay` already offers the next episode.
  const isInCredits = useField(control$, 'skipInfoMode') === 'CREDIT';
  // The hook stands on the left of `&&`, so it runs in every render. Swapped, it would be skipped
  // during the credits and break React's rule of a constant hook order.
  const hasNext = useHasNextEpisode() && !isInCredits;

  // Returns a handler instead of opening at once, so `open('VIDEO_TRACK')` can be passed as
  // `onPress` during a render.
  const open = (modal: PlayerModalType) => () => player.openPanel(modal);

  return (
    <View style={styles.row}>
      {features.playFromBeginning && (
        <Option
          label="from_beginning"
          icon={icon('Restart')}
          onPress={() => player.onRestartButtonPress?.()}
        />
      )}
      {features.playbackRateEnabled && (
        <Option label="playBackSpeed" icon={icon('Speed')} onPress={open('PLAYBACK_SPEED')} />
      )}
      {features.multiAudioAndSubtitleEnabled && (
        <Option
          label="audio_and_subtitles"
          icon={icon('Subtitles')}
          onPress={open('AUDIO_AND_TEXT_TRACK')}
        />
      )}
      {features.qualityEnabled && (
        <Option
          label="videoTrack"
          icon={
            <View style={styles.qualityPlace}>
              <Text style={styles.quality}>{qualityTitle(quality)}</Text>
            </View>
          }
          onPress={open('VIDEO_TRACK')}
        />
      )}
      {features.reportIssueEnabled && (
        <Option label="report" icon={icon('Help')} onPress={open('TROUBLESHOOT')} />
      )}
      {features.nextEpisodeEnabled && hasNext && (
        <Option
          label="next_episode"
          icon={icon('NextEpisode')}
          onPress={() => player.playNextEpisode?.()}
        />
      )}
    </View>
  );
}

const ICON = scaled(22);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-evenly' },
  option: {
    minWidth: scaled(48),
    minHeight: scaled(44),
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaled(3),
  },
  wideOption: { flexDirection: 'row', gap: scaled(8) },
  label: {
    flexShrink: 1,
    color: COLORS.COLOR_FFFFFFE5,
    fontFamily: FONTS.ROBOTO_MEDIUM,
    fontSize: playerTextSizes.tiny,
  },
  wideLabel: { fontSize: playerTextSizes.small },
  /** As high as the icons, so that the texts below all buttons are aligned. */
  qualityPlace: { height: ICON, justifyContent: 'center' },
  quality: {
    ...typography.strong,
    paddingHorizontal: scaled(4),
    paddingVertical: scaled(1),
    borderWidth: scaled(1.5),
    borderRadius: scaled(4),
    borderColor: colors.light,
    fontSize: playerTextSizes.tiny,
  },
});
