export type ClipProps = {
  /** The value that `import` returns for a video file. */
  source: number;
  /** Also called if the clip can't be played. */
  onEnd: () => void;
};
