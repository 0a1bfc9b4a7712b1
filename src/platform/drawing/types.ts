export type DrawingProps = {
  /** SVG path data for a view box of 24 × 24. */
  path: string;
  size: number;
  color: string;
  filled: boolean;
  strokeWidth: number;
};
