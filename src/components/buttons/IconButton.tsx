/*
 * Makes a button from a single icon, with `touchArea` as its base style, which `style` can
 * override.
 */
import { Icon, type IconProps } from '../icons/Icon';
import { touchArea } from '../theme/measures';
import { Button, type ButtonProps } from './Button';

/**
 * `aria-label` is replaced by the required `label`, because an icon has no text to read out.
 */
type IconButtonProps = Omit<ButtonProps, 'children' | 'aria-label'> & {
  icon: IconProps['name'];
  label: string;
  size?: number;
  color?: string;
  filled?: boolean;
};

export function IconButton({ icon, label, size, color, filled, style, ...rest }: IconButtonProps) {
  return (
    <Button aria-label={label} {...rest} style={[touchArea, style]}>
      <Icon name={icon} size={size} color={color} filled={filled} />
    </Button>
  );
}
