import { addCss } from '../css.web';
import type { DrawingProps } from './types';

// Where the system chooses the colours, the ground may be as white as the icons. On pictures they need a rim.
addCss(`@media (forced-colors:active){
  svg{filter:drop-shadow(0 0 1px Canvas) drop-shadow(0 0 1px Canvas)}
  svg path{stroke:CanvasText}
  svg path:not([fill=none]){fill:CanvasText}
}`);

/** The browser draws by itself: no library in the first load, and less work for each icon. */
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
