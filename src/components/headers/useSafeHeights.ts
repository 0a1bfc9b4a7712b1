import { useSafeAreaInsets } from 'react-native-safe-area-context';
import platformFlags from '#/platform/flags';

/**
 * Roughly the height of a header, in layout units.
 * @public
 */
export const HeaderHeight = platformFlags.isIOS ? 35 : 50;

/**
 * Returns the safe area insets, and the distance from the top of the screen to the lower edge of a header.
 * @public
 */
export function useSafeHeights() {
  const safeEdges = useSafeAreaInsets();
  return { safeEdges, safeHeaderHeight: safeEdges.top + HeaderHeight };
}
