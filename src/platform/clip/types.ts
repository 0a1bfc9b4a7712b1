export type ClipProps = {
  /** A clip that is part of the app. */
  source: number;
  /** Runs once: at the clip's end, or when it can't be played. */
  onEnd: () => void;
};
