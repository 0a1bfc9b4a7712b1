export type DrawingProps = {
  /** SVG path data on a grid of 24. */
  path: string;
  size: number;
  color: string;
  filled: boolean;
  strokeWidth: number;
};
