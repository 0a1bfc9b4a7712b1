/*
 * Sorts the device into one kind, once, when the module loads.
 */
import { Dimensions, Platform } from 'react-native';
import type { DeviceKind } from './deviceKind.types';

/** Density-independent pixels. Android uses the same limit for tablets. */
const TABLET_SHORTEST_SIDE = 600;

function kindOfDevice(): DeviceKind {
  if (Platform.isTV) return 'tv';
  if (Platform.OS === 'ios') return Platform.isPad ? 'tablet' : 'phone';
  // The shorter side counts, so rotation changes nothing: 1280 × 800 gives 800, a tablet; 411 ×
  // 914 gives 411, a phone.
  const { width, height } = Dimensions.get('screen');
  return Math.min(width, height) >= TABLET_SHORTEST_SIDE ? 'tablet' : 'phone';
}

export const deviceKind: DeviceKind = kindOfDevice();
export const systemName: 'android' | 'ios' = Platform.OS === 'ios' ? 'ios' : 'android';
