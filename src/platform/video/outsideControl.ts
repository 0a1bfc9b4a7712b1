import type { VideoEvents } from './types';

type Report = VideoEvents['onPlaybackStateChanged'];

/** Milliseconds until a change counts. Shorter ones are late reactions to the viewer's last press. */
const SETTLED = 300;

/** Milliseconds within which an advertisement is announced after it has paused the film. */
const AD_ANNOUNCEMENT = 3000;

/**
 * Finds out when headphones, the Control Centre, Siri or a call have paused or resumed the video of an iPhone. The
 * video view reports that with the same event as its own pauses: while a stream loads, for a seek, for an
 * advertisement, and at the end.
 */
export function createOutsideControl() {
  let pausesItself = true;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const cancel = () => clearTimeout(timer);

  return {
    loaded() {
      pausesItself = false;
    },
    /** Called before the video view pauses by itself. Its pauses are then ignored until it plays again. */
    expectPause() {
      cancel();
      pausesItself = true;
    },
    changed(isPlaying: boolean, hasAds: boolean, report: Report) {
      cancel();
      if (!isPlaying && pausesItself) return;
      timer = setTimeout(
        () => {
          pausesItself = false;
          report({ isPlaying });
        },
        hasAds && !isPlaying ? AD_ANNOUNCEMENT : SETTLED,
      );
    },
    /** Called when the viewer presses Play or Pause, which counts more than an earlier change. */
    cancel,
  };
}
