/*
 * Draws an icon with `react-native-svg`. Strokes scale with the view box: a `strokeWidth` of 2 at
 * size 48 appears 4 wide.
 */
import Svg, { Path } from 'react-native-svg';
import type { DrawingProps } from './types';

export function Drawing({ path, size, color, filled, strokeWidth }: DrawingProps) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
      <Path
        d={path}
        stroke={color}
        strokeWidth={strokeWidth}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill={filled ? color : 'none'}
      />
    </Svg>
  );
}
