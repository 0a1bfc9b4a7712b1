/*
 * Draws the icon of a menu entry in the colour and size that the caller chooses, either from the
 * app's own shapes or as a picture from the backend that is tinted to match.
 */
import { Image } from 'expo-image';
import { getFullImagePath } from '#/store/images';
import type { MenuItem } from '#/store/types';
import { normalize } from '../theme/scaling';
import { Icon } from './Icon';
import type { IconName } from './shapes';

/** By `menuType`. Menu entries with `isSvgIcon` show one of these icons instead of a picture from the backend. */
const OWN_ICONS: Record<string, IconName> = {
  SEARCH: 'SearchMobile',
  SETTINGS: 'Settings',
  SIGNIN: 'User',
};

type TabIconProps = { item: Partial<MenuItem>; color: string; size?: number };

export function TabIcon({ item, color, size = normalize(24) }: TabIconProps) {
  if (item.isSvgIcon) {
    // The record's type promises an icon for any key, but a `menuType` without an entry gives
    // undefined, hence the check below.
    const name = OWN_ICONS[item.menuType ?? ''];
    return name ? <Icon name={name} size={size} color={color} /> : null;
  }
  return (
    <Image
      source={getFullImagePath(item.menuIcon)}
      tintColor={color}
      contentFit="contain"
      accessibilityLabel=""
      style={{ width: size, height: size }}
    />
  );
}
