import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import platformFlags from '#/platform/flags';

/** Apple's phones hide theirs by themselves when they are turned. */
const systemBars = (isHidden: boolean) =>
  platformFlags.isAndroid ? { statusBarHidden: isHidden, navigationBarHidden: isHidden } : {};

/** Tablets can be turned on every page, phones only to watch on the whole screen. */
export const commonOptions: NativeStackNavigationOptions = {
  headerShown: false,
  orientation: platformFlags.isTab ? 'default' : 'portrait',
  ...systemBars(false),
};

export const fullScreenOptions: NativeStackNavigationOptions = {
  orientation: 'landscape',
  ...systemBars(true),
};
