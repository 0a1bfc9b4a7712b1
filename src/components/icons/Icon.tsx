import { Drawing } from '#/platform/drawing';
import { normalize } from '../theme/scaling';
import { colors } from '../theme/themeTokens';
import { type IconName, iconShapes } from './shapes';

export type IconProps = {
  name: IconName;
  /** In layout units. */
  size?: number;
  color?: string;
  /** A full shape in place of its outline: a chosen heart, a play mark. */
  filled?: boolean;
  strokeWidth?: number;
};

/** Icons are decoration: what they stand for is the label of the button that holds them. */
export function Icon({
  name,
  size = normalize(24),
  color = colors.text,
  filled = false,
  strokeWidth = 1.75,
}: IconProps) {
  return (
    <Drawing
      path={iconShapes[name]}
      size={size}
      color={color}
      filled={filled}
      strokeWidth={strokeWidth}
    />
  );
}
