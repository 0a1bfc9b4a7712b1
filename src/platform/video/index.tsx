import { useEffect, useImperativeHandle, useMemo, useRef } from 'react';
import { AppState, PixelRatio, StyleSheet } from 'react-native';
import Video, {
  DRMType,
  SelectedTrackType,
  SelectedVideoTrackType,
  type VideoRef,
} from 'react-native-video';
import { useAppStateListener } from '../appState';
import platformFlags from '../flags';
import { useSound } from '../sound';
import { fetchFairplayDRMLicense } from './fairplay';
import { createLiveEdge } from './liveEdge';
import { Shade } from './shade';
import type {
  AudioOrTextTrack,
  LanguageChoice,
  QualityChoice,
  VideoPlayerProps,
  VideoSource,
} from './types';

export type * from './types';

const MOST_LOAD_RETRIES = 5;

/** Milliseconds. */
const bufferConfig = {
  minBufferMs: 2500,
  maxBufferMs: 50000,
  bufferForPlaybackMs: 2500,
  bufferForPlaybackAfterRebufferMs: 2500,
};

/** What the systems call a connection that can't be had, was lost, or takes too long. */
const CONNECTION_ERRORS = ['22001', '22002', '-1009', '-1005', '-1004', '-1001'];
/** An answer that is an error. They don't say which. */
const SERVER_ERRORS = ['22004', '-1011'];

function troubleOf(errorCode: string) {
  if (CONNECTION_ERRORS.includes(errorCode)) return 'connection';
  return SERVER_ERRORS.includes(errorCode) ? 'server' : undefined;
}

function drmOf({ drm }: VideoSource) {
  if (!drm) return undefined;
  const { licenseServer, certificateUrl } = drm;
  return {
    type: platformFlags.isIOS ? DRMType.FAIRPLAY : DRMType.WIDEVINE,
    licenseServer,
    certificateUrl,
    headers: { 'nv-authorizations': drm.authorization ?? '' },
    ...(platformFlags.isIOS && {
      getLicense: (spc: string, _contentId: string, licenseUrl: string) =>
        fetchFairplayDRMLicense(spc, licenseUrl, drm.authorization ?? ''),
    }),
  };
}

const trackOf = (choice: LanguageChoice) =>
  choice.type === 'language'
    ? { type: SelectedTrackType.LANGUAGE, value: choice.value }
    : { type: SelectedTrackType.SYSTEM };

const textTrackOf = (choice: LanguageChoice) =>
  choice.type === 'language' && choice.value === 'none'
    ? { type: SelectedTrackType.DISABLED }
    : trackOf(choice);

/** Apple's view can't choose a height. */
function mostBitsOf(choice: QualityChoice) {
  if (choice.type === 'auto') return choice.limit?.bitrate;
  return platformFlags.isIOS ? choice.bitrate : undefined;
}

const videoTrackOf = (choice: QualityChoice) =>
  choice.type === 'resolution'
    ? { type: SelectedVideoTrackType.RESOLUTION, value: choice.value }
    : { type: SelectedVideoTrackType.AUTO };

/** Android takes pixels of the screen here. */
const subtitlePadding = (length: number) =>
  platformFlags.isAndroid ? PixelRatio.getPixelSizeForLayoutSize(length) : length;

/** Android numbers subtitles that have no name. Their language says more. */
const withoutNumber = ({ title = '', ...track }: AudioOrTextTrack) =>
  /^Track \d+$/.test(title) ? track : { ...track, title };

/** Televisions leave out the captions that broadcasters send along with the picture (CEA-608, CEA-708). */
const isOffered = ({ type }: { type?: string | null }) =>
  !(platformFlags.isTV && type?.includes('cea'));

/** The device's volume is at work already, so `volume` is left to it. */
export function VideoPlayer({
  ref,
  source,
  title,
  posterUri,
  isPaused,
  muted,
  rate,
  resizeMode,
  subtitleOffset,
  subtitleInset,
  isDimmed,
  selectedVideoTrack,
  selectedAudioTrack,
  selectedTextTrack,
  pictureInPicture,
  adTagUrl,
  onLoad,
  onProgress,
  onError,
  onPlaybackStateChanged,
  volume: _volume,
  ...events
}: VideoPlayerProps) {
  const video = useRef<VideoRef>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another stream counts anew
  const liveEdge = useMemo(createLiveEdge, [source]);

  useSound(!!source && !isPaused, () => onPlaybackStateChanged?.({ isPlaying: false }));

  /** What has stopped the video without a wish of the viewer's. It goes on when all of it is over. */
  const interruptions = useRef(new Set<'sound' | 'background'>()).current;
  useEffect(() => {
    if (!isPaused) interruptions.clear();
  }, [isPaused, interruptions]);

  function interrupt(reason: 'sound' | 'background') {
    if (!isPaused || interruptions.size > 0) interruptions.add(reason);
    onPlaybackStateChanged?.({ isPlaying: false });
  }

  function endInterruption(reason: 'sound' | 'background') {
    // Android also returns the audio focus after a notification: don't resume what the viewer has paused.
    if (!interruptions.delete(reason) || interruptions.size > 0) return;
    onPlaybackStateChanged?.({ isPlaying: true });
  }

  const isAway = useAppStateListener() === 'background';
  // biome-ignore lint/correctness/useExhaustiveDependencies: when the viewer leaves the app, and when they are back
  useEffect(() => {
    // Apple's view tells by itself that the system has stopped it.
    if (!platformFlags.isAndroid) return;
    // In a small window the video goes on.
    if (isAway && !pictureInPicture) interrupt('background');
    // Whoever comes back to a television may have left it the evening before.
    if (!isAway && !platformFlags.isTV) endInterruption('background');
  }, [isAway]);

  useImperativeHandle(
    ref,
    () => ({
      seek: (position) => video.current?.seek(position),
      seekToLiveEdge() {
        const place = liveEdge.find();
        if (place !== undefined) video.current?.seek(place);
      },
      exitPictureInPicture: () => video.current?.exitPictureInPicture(),
    }),
    [liveEdge],
  );

  // A new record is loaded anew: the next programme on a channel must not bring one.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the rest belongs to the source
  const videoSource = useMemo(
    () =>
      source && {
        uri: source.uri,
        type: source.type,
        startPosition: source.startPosition && source.startPosition * 1000,
        drm: drmOf(source),
        minLoadRetryCount: MOST_LOAD_RETRIES,
        bufferConfig: platformFlags.isAndroid ? bufferConfig : undefined,
        metadata: { title, imageUri: posterUri },
        ad: adTagUrl ? { type: 'csai' as const, adTagUrl } : undefined,
      },
    [source],
  );
  if (!videoSource) return null;

  return (
    <>
      <Video
        ref={video}
        source={videoSource}
        style={StyleSheet.absoluteFill}
        paused={isPaused}
        muted={muted}
        rate={rate}
        resizeMode={resizeMode}
        // On Android's televisions the remote would get into the picture, and never out of it.
        focusable={false}
        subtitleStyle={{
          paddingBottom: subtitlePadding(subtitleOffset),
          paddingRight: subtitlePadding(subtitleInset),
        }}
        selectedVideoTrack={videoTrackOf(selectedVideoTrack)}
        maxBitRate={mostBitsOf(selectedVideoTrack)}
        selectedAudioTrack={trackOf(selectedAudioTrack)}
        selectedTextTrack={textTrackOf(selectedTextTrack)}
        enterPictureInPictureOnLeave={pictureInPicture}
        playWhenInactive
        ignoreSilentSwitch="ignore"
        showNotificationControls={platformFlags.isIOS}
        progressUpdateInterval={500}
        onLoad={(event) =>
          onLoad?.({
            ...event,
            audioTracks: event.audioTracks?.map(({ type, ...track }) => ({
              ...track,
              mediaType: type,
            })),
            textTracks: event.textTracks?.filter(isOffered).map(withoutNumber),
          })
        }
        onProgress={(event) => {
          liveEdge.follow(event);
          // Android goes on telling while a pause fills its buffer.
          if (isPaused) return;
          onProgress?.({ currentTime: event.currentTime, liveEdge: liveEdge.find() });
        }}
        onError={({ error }) => {
          const errorCode = String((platformFlags.isIOS ? error.code : error.errorCode) ?? '');
          onError?.({
            errorCode,
            errorString: error.errorString ?? error.localizedDescription ?? '',
            trouble: troubleOf(errorCode),
          });
        }}
        onPlaybackStateChanged={(event) => {
          // In the foreground this also tells of waiting and seeking.
          if (platformFlags.isIOS && AppState.currentState === 'background') {
            onPlaybackStateChanged?.(event);
          }
        }}
        onAudioFocusChanged={({ hasAudioFocus }) =>
          hasAudioFocus ? endInterruption('sound') : interrupt('sound')
        }
        {...events}
      />
      <Shade isShown={isDimmed} />
    </>
  );
}
