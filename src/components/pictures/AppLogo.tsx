/*
 * Shows the tenant's logo, or the bundled one if there is none, scaled to fit the given style
 * without cropping.
 */
import { Image } from 'expo-image';
import type { ImageStyle, StyleProp } from 'react-native';
import { imageAssets } from '#/assets/images';
import { useTenantLogo } from '../theme/ThemeProvider';

export function AppLogo({ style }: { style: StyleProp<ImageStyle> }) {
  const source = useTenantLogo() ?? imageAssets.QT_LOGO_MOBILE;
  return <Image source={source} contentFit="contain" accessibilityLabel="Mivo" style={style} />;
}
