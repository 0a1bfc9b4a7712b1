import { addCss } from '../css.web';
import type { DrawingProps } from './types';

// In the system's high-contrast mode the background may be white, so icons get the colour of the text. The shadow keeps
// them visible on pictures.
addCss(`@media (forced-colors:active){
  svg{filter:drop-shadow(0 0 1px Canvas) drop-shadow(0 0 1px Canvas)}
  svg path{stroke:CanvasText}
  svg path:not([fill=none]){fill:CanvasText}
}`);

/**
 * Uses the browser's own SVG elements, because `react-native-svg` would make the first download larger and each icon
 * slower.
 */
export function Drawing({ path, size, color, filled, strokeWidth }: DrawingProps) {
  return (
    <svg
      width={size}
      height={size}
      viewBox="0 0 24 24"
      aria-hidden="true"
      style={{ flexShrink: 0 }}
    >
      <path
        d={path}
        stroke={color}
        strokeWidth={strokeWidth}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill={filled ? color : 'none'}
      />
    </svg>
  );
}
