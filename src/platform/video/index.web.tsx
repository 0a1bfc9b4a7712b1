import { type CSSProperties, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { addCss } from '../css.web';
import { useSound } from '../sound';
import { typefaces } from '../typefaces.web';
import { SHADE } from './shade';
import { createStream, type StreamElements } from './stream.web';
import type { VideoEvents, VideoPlayerProps } from './types';

export type * from './types';

const PROGRESS_MILLISECONDS = 500;

const fill = { position: 'absolute', inset: 0, width: '100%', height: '100%' } as const;

// shaka-player shows subtitles at the bottom of their container. `translate` moves them above the player's controls,
// and above the black bar below a wide picture.
addCss(`
  .shaka-text-container {
    position: absolute;
    inset: 0 max(5%, var(--subtitle-inset)) 0 5%;
    color: white;
    font: clamp(14px, min(4.4cqh, 4.2cqw), 44px)/1.35 ${typefaces.regular};
    translate: 0 calc(-1 * max(var(--subtitle-offset), var(--has-bars) * (100cqh - 100cqw / var(--picture-ratio, 1.78)) / 2));
    transition: translate 0.2s;
  }
`);

const shade = { ...fill, background: SHADE, transition: 'opacity 0.18s' } as const;

const objectFits = { contain: 'contain', cover: 'cover', stretch: 'fill' } as const;

export function VideoPlayer({
  ref,
  source,
  isPaused,
  muted,
  volume,
  rate,
  resizeMode,
  subtitleOffset,
  subtitleInset,
  isDimmed,
  selectedVideoTrack,
  selectedAudioTrack,
  selectedTextTrack,
  ...events
}: VideoPlayerProps) {
  const element = useRef<HTMLVideoElement>(null);
  const subtitles = useRef<HTMLDivElement>(null);
  const [stream, setStream] = useState<ReturnType<typeof createStream>>();
  const listeners = useRef<Partial<VideoEvents>>(events);
  listeners.current = events;

  useEffect(() => {
    const elements = { video: element.current, subtitles: subtitles.current } as StreamElements;
    const opened = createStream(elements, {
      onLoadStart: () => listeners.current.onLoadStart?.(),
      onLoad: (event) => listeners.current.onLoad?.(event),
      onBuffer: (event) => listeners.current.onBuffer?.(event),
      onError: (event) => listeners.current.onError?.(event),
    });
    setStream(opened);
    return opened.close;
  }, []);

  useEffect(() => {
    stream?.choose({ selectedVideoTrack, selectedAudioTrack, selectedTextTrack });
  }, [stream, selectedVideoTrack, selectedAudioTrack, selectedTextTrack]);

  useEffect(() => {
    if (!source) return;
    stream?.load(source);
    return () => void stream?.unload();
  }, [stream, source]);

  useImperativeHandle(
    ref,
    () => ({
      seek(position) {
        if (element.current) element.current.currentTime = position;
      },
      seekToLiveEdge: () => void stream?.seekToLiveEdge(),
      exitPictureInPicture() {},
    }),
    [stream],
  );

  useSound(!!source && !isPaused, () => events.onPlaybackStateChanged?.({ isPlaying: false }));

  const followPause = () => {
    if (isPaused) return element.current?.pause();
    element.current?.play().catch((failure: Error) => {
      // Browsers refuse to play sound until the user has pressed something. The video is then reported as paused.
      if (failure.name === 'NotAllowedError') tellState(false);
    });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: a re-render must not play or pause the video
  useEffect(followPause, [isPaused]);

  useEffect(() => {
    const video = element.current as HTMLVideoElement;
    video.volume = volume;
    // Loading a stream resets the rate to `defaultPlaybackRate`.
    video.defaultPlaybackRate = rate;
    video.playbackRate = rate;
    // shaka-player learns the rate from this event. The browser sends its own `ratechange` later, and a buffer check by
    // shaka-player in between would restore the former rate.
    video.dispatchEvent(new Event('ratechange'));
  }, [volume, rate]);

  useEffect(() => {
    const timer = setInterval(() => {
      const video = element.current;
      if (!video || video.paused || video.seeking || video.readyState < video.HAVE_FUTURE_DATA) {
        return;
      }
      const { currentTime, seekable } = video;
      const liveEdge = seekable.length > 0 ? seekable.end(seekable.length - 1) : undefined;
      listeners.current.onProgress?.({ currentTime, liveEdge });
    }, PROGRESS_MILLISECONDS);
    return () => clearInterval(timer);
  }, []);

  function tellState(isPlaying: boolean) {
    if (isPlaying === isPaused) events.onPlaybackStateChanged?.({ isPlaying });
  }
  const tellRate = (playbackRate: number) => events.onPlaybackRateChange?.({ playbackRate });

  return (
    <div style={{ ...fill, containerType: 'size' }}>
      <video
        ref={element}
        playsInline
        // Otherwise Firefox shows its picture-in-picture button over the app's controls and takes their clicks.
        disablePictureInPicture
        muted={muted}
        onLoadedMetadata={({ currentTarget: { videoWidth, videoHeight } }) => {
          const ratio = String(videoWidth / videoHeight || 1);
          subtitles.current?.style.setProperty('--picture-ratio', ratio);
          followPause();
        }}
        // Browsers send `play` and `pause` events with a delay. An outdated event would undo the viewer's last press.
        onPlay={({ currentTarget }) => !currentTarget.paused && tellState(true)}
        onPlaying={() => tellRate(rate)}
        onRateChange={({ currentTarget }) =>
          !currentTarget.paused && tellRate(currentTarget.playbackRate)
        }
        onWaiting={() => tellRate(0)}
        onPause={({ currentTarget }) => {
          if (!currentTarget.paused) return;
          tellRate(0);
          if (!currentTarget.ended) tellState(false);
        }}
        onSeeked={({ currentTarget }) =>
          events.onSeek?.({ currentTime: currentTarget.currentTime })
        }
        onEnded={events.onEnd}
        style={{ ...fill, objectFit: objectFits[resizeMode] }}
      />
      <div style={{ ...shade, opacity: isDimmed ? 1 : 0 }} />
      <div
        ref={subtitles}
        style={
          {
            ...fill,
            '--subtitle-offset': `${subtitleOffset}px`,
            '--subtitle-inset': `${subtitleInset}px`,
            '--has-bars': resizeMode === 'contain' ? 1 : 0,
          } as CSSProperties
        }
      />
    </div>
  );
}
