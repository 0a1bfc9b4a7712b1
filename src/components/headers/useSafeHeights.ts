/*
 * Adds a fixed header height to the top inset: an inset of 47 gives 82 on iOS.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import platformFlags from '#/platform/flags';

/** @public */
export const HeaderHeight = platformFlags.isIOS ? 35 : 50;

/** @public */
export function useSafeHeights() {
  const safeEdges = useSafeAreaInsets();
  return { safeEdges, safeHeaderHeight: safeEdges.top + HeaderHeight };
}
