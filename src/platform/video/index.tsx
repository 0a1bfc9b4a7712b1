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
import { createOutsideControl } from './outsideControl';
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

const bufferConfig = {
  minBufferMs: 2500,
  maxBufferMs: 50000,
  bufferForPlaybackMs: 2500,
  bufferForPlaybackAfterRebufferMs: 2500,
};

/** Error codes of Android and iOS for a connection that failed, was lost or timed out. */
const CONNECTION_ERRORS = ['22001', '22002', '-1009', '-1005', '-1004', '-1001'];
/** Error codes of Android and iOS for all HTTP errors. The status is unknown, so even a 404 counts as temporary. */
const SERVER_ERRORS = ['22004', '-1011'];

/**
 * Android's error code for a channel that was paused until the stream no longer contained its position. The video view
 * then continues at the live edge by itself.
 */
const BEHIND_LIVE_WINDOW = '21002';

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

function trackOf(choice: LanguageChoice) {
  if (choice.type === 'system') return { type: SelectedTrackType.SYSTEM };
  const { index, value } = choice;
  return index === undefined
    ? { type: SelectedTrackType.LANGUAGE, value }
    : { type: SelectedTrackType.INDEX, value: index };
}

/** `titles` are those of all subtitles. On Android, `react-native-video` doesn't find subtitles by their index. */
function textTrackOf(choice: LanguageChoice, titles: (string | undefined)[]) {
  if (choice.type === 'language' && choice.value === 'none') {
    return { type: SelectedTrackType.DISABLED };
  }
  const track = trackOf(choice);
  return platformFlags.isAndroid && track.type === SelectedTrackType.INDEX
    ? { type: SelectedTrackType.TITLE, value: titles[Number(track.value)] }
    : track;
}

function mostBitsOf(choice: QualityChoice) {
  if (choice.type === 'auto') return choice.limit?.bitrate;
  // iOS can't choose a quality by its height, so the bit rate is limited instead.
  return platformFlags.isIOS ? choice.bitrate : undefined;
}

const videoTrackOf = (choice: QualityChoice) =>
  choice.type === 'resolution'
    ? { type: SelectedVideoTrackType.RESOLUTION, value: choice.value }
    : { type: SelectedVideoTrackType.AUTO };

/** Android expects physical pixels in `subtitleStyle`. */
const subtitlePadding = (length: number) =>
  platformFlags.isAndroid ? PixelRatio.getPixelSizeForLayoutSize(length) : length;

/**
 * Removes titles such as "Track 1", which Android gives to subtitles without a name. The player then shows their
 * language.
 */
const withoutNumber = ({ title = '', ...track }: AudioOrTextTrack) =>
  /^Track \d+$/.test(title) ? track : { ...track, title };

/** Televisions only offer subtitles, not the captions that are embedded in the video (CEA-608 and CEA-708). */
const isOffered = ({ type }: { type?: string | null }) =>
  !(platformFlags.isTV && type?.includes('cea'));

/** Ignores `volume`, because in native apps the volume slider changes the volume of the whole device. */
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
  onEnd,
  onReceiveAdEvent,
  onPlaybackStateChanged,
  volume: _volume,
  ...events
}: VideoPlayerProps) {
  const video = useRef<VideoRef>(null);
  const subtitleTitles = useRef<(string | undefined)[]>([]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each stream has a live edge of its own
  const liveEdge = useMemo(createLiveEdge, [source]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: while another stream loads, the video view pauses by itself
  const outsideControl = useMemo(createOutsideControl, [source]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: also runs when the viewer presses Play or Pause
  useEffect(() => outsideControl.cancel, [outsideControl, isPaused]);

  useSound(!!source && !isPaused, () => onPlaybackStateChanged?.({ isPlaying: false }));

  /** Why the video was paused by something other than the viewer. It resumes when the last reason is gone. */
  const interruptions = useRef(new Set<'sound' | 'background'>()).current;
  useEffect(() => {
    if (!isPaused) interruptions.clear();
  }, [isPaused, interruptions]);

  function interrupt(reason: 'sound' | 'background') {
    if (!isPaused || interruptions.size > 0) interruptions.add(reason);
    onPlaybackStateChanged?.({ isPlaying: false });
  }

  function endInterruption(reason: 'sound' | 'background') {
    // Android also returns the audio focus after the sound of a notification. That must not resume a video that the
    // viewer has paused.
    if (!interruptions.delete(reason) || interruptions.size > 0) return;
    onPlaybackStateChanged?.({ isPlaying: true });
  }

  const isAway = useAppStateListener() === 'background';
  // biome-ignore lint/correctness/useExhaustiveDependencies: only runs when the viewer leaves the app or comes back
  useEffect(() => {
    // On iOS the video view pauses by itself, and reports that in `onPlaybackStateChanged`.
    if (!platformFlags.isAndroid) return;
    // With picture-in-picture the video goes on in a small window.
    if (isAway && !pictureInPicture) interrupt('background');
    // On televisions the video stays paused, because the viewer may have left hours ago.
    if (!isAway && !platformFlags.isTV) endInterruption('background');
  }, [isAway]);

  useImperativeHandle(ref, () => {
    function seek(position: number) {
      outsideControl.expectPause();
      video.current?.seek(position);
    }
    return {
      seek,
      seekToLiveEdge() {
        const place = liveEdge.find();
        if (place !== undefined) seek(place);
      },
      exitPictureInPicture: () => video.current?.exitPictureInPicture(),
    };
  }, [liveEdge, outsideControl]);

  // `react-native-video` loads the stream again whenever `source` is a new object. When the next programme of a channel
  // begins, only the title changes, and the stream must go on.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another source may load a stream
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
        // On Android TV the video view would take the focus, and the remote couldn't move it away again.
        focusable={false}
        subtitleStyle={{
          paddingBottom: subtitlePadding(subtitleOffset),
          paddingRight: subtitlePadding(subtitleInset),
        }}
        selectedVideoTrack={videoTrackOf(selectedVideoTrack)}
        maxBitRate={mostBitsOf(selectedVideoTrack)}
        selectedAudioTrack={trackOf(selectedAudioTrack)}
        selectedTextTrack={textTrackOf(selectedTextTrack, subtitleTitles.current)}
        enterPictureInPictureOnLeave={pictureInPicture}
        playWhenInactive
        ignoreSilentSwitch="ignore"
        showNotificationControls={platformFlags.isIOS}
        // Otherwise Android shows the word "LIVE" over every channel, even if the viewer is an hour behind.
        controlsStyles={{ hideLiveBadge: true }}
        progressUpdateInterval={500}
        onLoad={(event) => {
          subtitleTitles.current = event.textTracks?.map(({ title }) => title) ?? [];
          outsideControl.loaded();
          onLoad?.({
            ...event,
            audioTracks: event.audioTracks?.map(({ type, ...track }) => ({
              ...track,
              mediaType: type,
            })),
            textTracks: event.textTracks?.filter(isOffered).map(withoutNumber),
          });
        }}
        onProgress={(event) => {
          liveEdge.follow(event);
          // Android also reports progress while it loads more of the stream during a pause.
          if (isPaused) return;
          onProgress?.({ currentTime: event.currentTime, liveEdge: liveEdge.find() });
        }}
        onError={({ error }) => {
          const errorCode = String((platformFlags.isIOS ? error.code : error.errorCode) ?? '');
          if (errorCode === BEHIND_LIVE_WINDOW) return;
          onError?.({
            errorCode,
            errorString: error.errorString ?? error.localizedDescription ?? '',
            trouble: troubleOf(errorCode),
          });
        }}
        onEnd={() => {
          outsideControl.expectPause();
          onEnd?.();
        }}
        onReceiveAdEvent={(event) => {
          if (event.event === 'LOADED') outsideControl.expectPause();
          onReceiveAdEvent?.(event);
        }}
        onPlaybackStateChanged={({ isPlaying }) => {
          // On Android this event also fires for buffering.
          if (!platformFlags.isIOS || !onPlaybackStateChanged) return;
          if (AppState.currentState !== 'background') {
            outsideControl.changed(isPlaying, !!adTagUrl, onPlaybackStateChanged);
            return;
          }
          // In the background, the app may not run long enough for a timer.
          outsideControl.cancel();
          onPlaybackStateChanged({ isPlaying });
        }}
        // On Android the sound would go on from the loudspeaker when headphones are unplugged.
        onAudioBecomingNoisy={() => {
          interruptions.clear();
          onPlaybackStateChanged?.({ isPlaying: false });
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
