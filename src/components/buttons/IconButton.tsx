import { Icon, type IconProps } from '../icons/Icon';
import { touchArea } from '../theme/measures';
import { Button, type ButtonProps } from './Button';

type IconButtonProps = Omit<ButtonProps, 'children' | 'aria-label'> & {
  icon: IconProps['name'];
  /** Tells screen readers what the button does. */
  label: string;
  size?: number;
  color?: string;
  filled?: boolean;
};

/** An icon that can be pressed. Its touch area is larger than the space it takes in the layout. */
export function IconButton({ icon, label, size, color, filled, style, ...rest }: IconButtonProps) {
  return (
    <Button aria-label={label} {...rest} style={[touchArea, style]}>
      <Icon name={icon} size={size} color={color} filled={filled} />
    </Button>
  );
}
