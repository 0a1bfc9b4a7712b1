import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import platformFlags from '#/platform/flags';

/** Apple's phones hide their upper bar by themselves when they are turned. */
const systemBars = (isHidden: boolean) =>
  platformFlags.isAndroid
    ? { statusBarHidden: isHidden, navigationBarHidden: isHidden }
    : { autoHideHomeIndicator: isHidden };

const { isTab, isTV } = platformFlags;

/** Tablets can be turned on every page, phones only to watch on the whole screen. */
export const commonOptions: NativeStackNavigationOptions = {
  headerShown: false,
  gestureEnabled: true,
  orientation: isTab || isTV ? 'default' : 'portrait',
  ...(isTV && { animation: 'none' }),
  ...systemBars(false),
};

export const fullScreenOptions: NativeStackNavigationOptions = {
  orientation: 'landscape',
  // On iPhones a finger on the seek bar would swipe the page away.
  gestureEnabled: false,
  ...systemBars(true),
};
