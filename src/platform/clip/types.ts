export type ClipProps = {
  /** An imported video file. */
  source: number;
  /** Also called if the clip can't be played. */
  onEnd: () => void;
};
