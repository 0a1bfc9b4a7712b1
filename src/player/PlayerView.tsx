import { type ComponentType, type Ref, useEffect, useMemo } from 'react';
import { useWindowDimensions } from 'react-native';
import { holdPlayerOpen, normalizeHeight } from '#/components';
import { useAppStateListener } from '#/platform/appState';
import platformFlags from '#/platform/flags';
import { useLockStatus } from '#/platform/screenLock';
import { VideoPlayer } from '#/platform/video';
import type { VideoEvents, VideoHandle, VideoSource } from '#/platform/video/types';
import { leaveWholeScreen } from '#/platform/wholeScreen';
import type { EpgEvent } from '#/services/records/channel';
import { useField } from '#/utils/observableRecord';
import { PLAYER_MODE } from './constants';
import { featuresOf } from './features';
import { PlayerContext } from './PlayerContext';
import { scaled } from './scaled';
import { PlayerShell } from './shell/PlayerShell';
import { Watermark } from './shell/Watermark';
import { subtitleInset } from './sidePanel';
import type { Stage } from './stage';
import type { Player, PlayerContent, ShellProps } from './types';
import { useVideoSettings } from './useVideoSettings';

/** Where subtitles stand. */
const subtitlePlaces = platformFlags.isTV
  ? { aboveEdge: normalizeHeight(60), aboveControls: normalizeHeight(290) }
  : { aboveEdge: scaled(14), aboveControls: scaled(96) };

type DrawnNow = 'metaData' | 'source' | 'errorCode' | 'isLiveInPortrait' | 'playerFeatureConfig';

/** A player without its looks. */
interface PlayerEngine {
  stage: Stage;
  video: Ref<VideoHandle>;
  videoEvents: Partial<VideoEvents>;
  /** What the controls are given, as far as it never changes. */
  operations: Omit<Player, DrawnNow>;
  start(): void;
  appStateChanged(appState: string): void;
  close(): void;
}

/** A player's looks: those of phones, unless there are others. */
export interface LooksProps {
  Shell?: ComponentType<ShellProps>;
}

interface PlayerViewProps
  extends LooksProps,
    Pick<ShellProps, 'coverImage' | 'isAdPlaying' | 'serverAd'> {
  engine: PlayerEngine;
  metaData: PlayerContent;
  /** The stream, once it is known. */
  source?: VideoSource;
  /** On air now. */
  currentPlayingEPGData?: EpgEvent;
}

/** Runs a player for as long as it is there, and draws it. */
export function PlayerView({
  Shell = PlayerShell,
  engine,
  metaData,
  source,
  currentPlayingEPGData,
  ...shell
}: PlayerViewProps) {
  const { stage, operations } = engine;
  const { control$, videoType } = operations;

  useEffect(() => {
    engine.start();
    return engine.close;
  }, [engine]);

  useEffect(holdPlayerOpen, []);
  useEffect(() => leaveWholeScreen, []);

  const appState = useAppStateListener();
  useEffect(() => engine.appStateChanged(appState), [engine, appState]);

  const isCasting = useField(control$, 'googleCastConnected');
  const isLockedAway = useLockStatus() && !isCasting;
  useEffect(() => control$.set('isPaused', isLockedAway), [control$, isLockedAway]);

  const isStopped = useField(control$, 'playerState') === 'STOP';
  const isCovered = useField(stage.shown, 'isCovered');
  const settings = useVideoSettings(control$);
  const isWhole = useField(control$, 'fullScreen') || platformFlags.isTV;
  const areControlsShown = useField(stage.overlay.visibility, 'isShown');
  const errorCode = useField(stage.shown, 'errorCode');
  const openPanel = useField(control$, 'selectedModal');
  const window = useWindowDimensions();
  const { contentType } = metaData;
  const watermarkToken = metaData.waterMarking ? source?.drm?.authorization : undefined;

  const player = useMemo(() => {
    const mode = isWhole ? PLAYER_MODE.LANDSCAPE : PLAYER_MODE.PORTRAIT;
    return {
      ...operations,
      metaData,
      source,
      errorCode,
      currentPlayingEPGData,
      isLiveInPortrait: videoType === 'live' && !isWhole,
      playerFeatureConfig: featuresOf(contentType, mode),
    };
  }, [
    operations,
    videoType,
    metaData,
    source,
    errorCode,
    currentPlayingEPGData,
    contentType,
    isWhole,
  ]);

  return (
    <PlayerContext value={player}>
      <Shell
        {...shell}
        overlay={stage.overlay}
        isCovered={isCovered}
        video={
          !isStopped &&
          !isCasting && (
            <>
              <VideoPlayer
                // A view that waits for a broken stream can't be given another one.
                key={metaData.areAdsLeftOut ? 'alone' : 'whole'}
                ref={engine.video}
                {...settings}
                {...engine.videoEvents}
                muted={settings.muted || isCovered}
                source={source}
                isDimmed={areControlsShown && !shell.isAdPlaying}
                subtitleOffset={subtitlePlaces[areControlsShown ? 'aboveControls' : 'aboveEdge']}
                subtitleInset={subtitleInset(openPanel, window.width)}
                title={metaData.title}
                posterUri={metaData.posterUrl}
                adTagUrl={metaData.adTagUrl}
              />
              {!!watermarkToken && !shell.isAdPlaying && <Watermark token={watermarkToken} />}
            </>
          )
        }
      />
    </PlayerContext>
  );
}
