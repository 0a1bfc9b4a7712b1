import { useSafeAreaInsets } from 'react-native-safe-area-context';
import platformFlags from '#/platform/flags';

/**
 * How high a header is thought to be, in layout units.
 * @public
 */
export const HeaderHeight = platformFlags.isIOS ? 35 : 50;

/**
 * What the system's bars and the screen's edges take, and how far down a header reaches below them.
 * @public
 */
export function useSafeHeights() {
  const safeEdges = useSafeAreaInsets();
  return { safeEdges, safeHeaderHeight: safeEdges.top + HeaderHeight };
}
