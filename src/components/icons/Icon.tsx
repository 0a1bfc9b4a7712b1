import { Drawing } from '#/platform/drawing';
import { normalize } from '../theme/scaling';
import { colors } from '../theme/themeTokens';
import { type IconName, iconShapes } from './shapes';

export type IconProps = {
  name: IconName;
  size?: number;
  color?: string;
  filled?: boolean;
  strokeWidth?: number;
};

/** Screen readers skip icons, so a button that only shows an icon needs a label. */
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
