/*
 * Lays out the player's buttons: play or pause and the caller's own buttons on the left, the
 * buttons that open panels on the right. What is shown depends on the player context, the fields
 * of `control$` and whether the user is signed in. The play button only toggles `isPaused` in
 * `control$`; its icon and label then follow from that field. The other buttons call `openPanel`
 * and hold no state about which panel is open.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type IconName, normalize, normalizeHeight } from '#/components';
import { useText } from '#/localisation';
import { FocusGroup } from '#/platform/focus/remote';
import type { PlayerModalType } from '#/player/constants';
import { qualityTitle } from '#/player/controls/qualityTitle';
import { usePlayer } from '#/player/PlayerContext';
import { useAppSelector } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { useField } from '#/utils/observableRecord';
import { openerOf, PLAY } from '../focusIds';
import { ControlButton } from './ControlButton';

/**
 * Here `label` is a key for `text`, whereas `ControlButton` expects the finished text. `Opener`
 * translates it in between.
 */
type OpenerProps = { panel: PlayerModalType; label: string; icon?: IconName; badge?: string };

/**
 * One `panel` value gives both the `focusId` and the argument of `openPanel`. They have to agree,
 * since the focus returns to the button with that id when the panel closes.
 */
function Opener({ panel, label, ...face }: OpenerProps) {
  const text = useText();
  const { openPanel } = usePlayer();
  return (
    <ControlButton
      {...face}
      side="right"
      focusId={openerOf(panel)}
      label={text(label)}
      onPress={() => openPanel(panel)}
    />
  );
}

export function ControlRow({ children }: { children: ReactNode }) {
  const text = useText();
  const { control$, metaData, videoType, playerFeatureConfig: features } = usePlayer();
  const isSignedIn = useAppSelector(selectIsSignedIn);
  // The button shows what a press will do, not the present state: when this is true, it has the
  // play icon and the text for `play`.
  const isPaused = useField(control$, 'isPaused');
  // Becomes the badge of the `VIDEO_TRACK` button through `qualityTitle`. If that gives an empty
  // string, `ControlButton` draws no badge.
  const quality = useField(control$, 'selectedVideoTrack');
  return (
    <FocusGroup remember begin={PLAY} style={styles.row}>
      <View style={styles.group}>
        <ControlButton
          focusId={PLAY}
          label={text(isPaused ? 'play' : 'pause')}
          icon={isPaused ? 'Play' : 'Pause'}
          isFilled
          onPress={() => control$.toggle('isPaused')}
        />
        {children}
      </View>
      <View style={styles.group}>
        {videoType === 'live' ? (
          <Opener panel="GUIDE" label="tv_guide" icon="Television" />
        ) : (
          <Opener
            panel="SUGGESTIONS"
            label={metaData.episodeContext ? 'episodes' : 'you_may_also_like'}
            icon="Film"
          />
        )}
        {features.playbackRateEnabled && (
          <Opener panel="PLAYBACK_SPEED" label="playBackSpeed" icon="Speed" />
        )}
        <Opener panel="VIDEO_TRACK" label="videoTrack" badge={qualityTitle(quality)} />
        <Opener panel="AUDIO_AND_TEXT_TRACK" label="audio_and_subtitles" icon="Subtitles" />
        {features.reportIssueEnabled && isSignedIn && (
          <Opener panel="TROUBLESHOOT" label="report_issue" icon="Help" />
        )}
      </View>
    </FocusGroup>
  );
}

const styles = StyleSheet.create({
  // The bottom padding is for the label, which the focused button shows below itself.
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingBottom: normalizeHeight(40),
  },
  group: { flexDirection: 'row', gap: normalize(28) },
});
