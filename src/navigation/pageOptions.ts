import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import platformFlags from '#/platform/flags';

/** iPhones hide the status bar in landscape by themselves, so only their home indicator has to be hidden. */
const systemBars = (isHidden: boolean) =>
  platformFlags.isAndroid
    ? { statusBarHidden: isHidden, navigationBarHidden: isHidden }
    : { autoHideHomeIndicator: isHidden };

const { isTab, isTV } = platformFlags;

/**
 * Phones show pages in portrait, and tablets as they are held. The options of single pages take precedence, such as
 * those of the full-screen player below.
 */
export const commonOptions: NativeStackNavigationOptions = {
  headerShown: false,
  gestureEnabled: true,
  orientation: isTab || isTV ? 'default' : 'portrait',
  ...(isTV && { animation: 'none' }),
  ...systemBars(false),
};

export const fullScreenOptions: NativeStackNavigationOptions = {
  orientation: 'landscape',
  // On iPhones dragging the seek bar would count as a swipe back, which closes the page.
  gestureEnabled: false,
  ...systemBars(true),
};
