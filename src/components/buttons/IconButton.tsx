import { StyleSheet } from 'react-native';
import { HIT_SLOP } from '#/constants/layout';
import { Icon, type IconProps } from '../icons/Icon';
import { normalize } from '../theme/scaling';
import { Button, type ButtonProps } from './Button';

type IconButtonProps = Omit<ButtonProps, 'children' | 'aria-label'> & {
  icon: IconProps['name'];
  /** What the button does, for those who don't see it. */
  label: string;
  size?: number;
  color?: string;
  filled?: boolean;
};

/** An icon that can be pressed. Its touch area reaches beyond the room it takes. */
export function IconButton({ icon, label, size, color, filled, style, ...rest }: IconButtonProps) {
  return (
    <Button aria-label={label} {...rest} style={[styles.touchArea, style]}>
      <Icon name={icon} size={size} color={color} filled={filled} />
    </Button>
  );
}

const reach = normalize(HIT_SLOP);

const styles = StyleSheet.create({ touchArea: { padding: reach, margin: -reach } });
