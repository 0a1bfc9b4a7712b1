export type ClipProps = {
  /** An imported video file. */
  source: number;
  /** Called when the clip has ended or can't be played. */
  onEnd: () => void;
};
