import { type ComponentType, type Ref, useEffect, useMemo } from 'react';
import { useWindowDimensions } from 'react-native';
import { holdPlayerOpen, normalizeHeight, requestUrl } from '#/components';
import { useAppStateListener } from '#/platform/appState';
import platformFlags from '#/platform/flags';
import { useLockStatus } from '#/platform/screenLock';
import { VideoPlayer } from '#/platform/video';
import type { VideoEvents, VideoHandle, VideoSource } from '#/platform/video/types';
import { leaveWholeScreen } from '#/platform/wholeScreen';
import type { EpgEvent } from '#/services/readers/channel';
import { imageUrlConfig } from '#/store/images';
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

const subtitleOffsets = platformFlags.isTV
  ? { aboveEdge: normalizeHeight(60), aboveControls: normalizeHeight(290) }
  : { aboveEdge: scaled(14), aboveControls: scaled(96) };

/**
 * The picture for the system's media controls is requested in this size. iPhones don't load the stream before they have
 * the picture, so a large one would delay every start.
 */
const controlsPicture = { width: 300, height: 300 };

type DrawnNow = 'metaData' | 'source' | 'errorCode' | 'isLiveInPortrait' | 'playerFeatureConfig';

/** A player without its user interface, created by `createVodPlayer` or `createLivePlayer`. */
interface PlayerEngine {
  stage: Stage;
  video: Ref<VideoHandle>;
  videoEvents: Partial<VideoEvents>;
  /** The members of `Player` that never change while the player is open. `PlayerView` adds the rest. */
  operations: Omit<Player, DrawnNow>;
  start(): void;
  appStateChanged(appState: string): void;
  close(): void;
}

/** `Shell` draws the user interface around the video. The default is `PlayerShell`, which phones use. */
export interface LooksProps {
  Shell?: ComponentType<ShellProps>;
}

interface PlayerViewProps
  extends LooksProps,
    Pick<ShellProps, 'coverImage' | 'isAdPlaying' | 'serverAd'> {
  engine: PlayerEngine;
  metaData: PlayerContent;
  source?: VideoSource;
  currentPlayingEPGData?: EpgEvent;
}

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
                // A video view that hangs in a broken stream doesn't accept another source. So the key mounts a new
                // view when the stream with advertisements is replaced by the one without.
                key={metaData.areAdsLeftOut ? 'withoutAds' : 'withAds'}
                ref={engine.video}
                {...settings}
                {...engine.videoEvents}
                muted={settings.muted || isCovered}
                source={source}
                isDimmed={areControlsShown && !shell.isAdPlaying}
                subtitleOffset={subtitleOffsets[areControlsShown ? 'aboveControls' : 'aboveEdge']}
                subtitleInset={subtitleInset(openPanel, window.width)}
                title={metaData.title}
                posterUri={requestUrl(
                  { uri: metaData.posterUrl },
                  controlsPicture,
                  imageUrlConfig.getURL(),
                )}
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
