import { Image } from 'expo-image';
import { Icon, type IconName, normalize } from '#/components';
import { getFullImagePath } from '#/store/images';
import type { MenuItem } from '#/store/records';

const SIZE = normalize(24);

/** Menu entries bring a picture, or name one of the app's own icons by their kind. */
const OWN_ICONS: Record<string, IconName> = {
  SEARCH: 'SearchMobile',
  SETTINGS: 'Settings',
  SIGNIN: 'User',
};

export function TabIcon({ item, color }: { item: Partial<MenuItem>; color: string }) {
  if (item.isSvgIcon) {
    const name = OWN_ICONS[item.menuType ?? ''];
    return name ? <Icon name={name} size={SIZE} color={color} /> : null;
  }
  return (
    <Image
      source={getFullImagePath(item.menuIcon)}
      tintColor={color}
      contentFit="contain"
      style={{ width: SIZE, height: SIZE }}
    />
  );
}
