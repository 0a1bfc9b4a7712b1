import { Dimensions } from 'react-native';
import type { DeviceKind } from './deviceKind.types';

const KINDS: readonly DeviceKind[] = ['phone', 'tablet', 'tv'];

/** The page's address can choose the device kind, for example with `?device=tv`. */
function kindOfWindow(): DeviceKind {
  const asked = new URLSearchParams(window.location.search).get('device') as DeviceKind | null;
  if (asked && KINDS.includes(asked)) return asked;
  const { width, height } = Dimensions.get('window');
  return Math.min(width, height) >= 600 ? 'tablet' : 'phone';
}

export const deviceKind: DeviceKind = kindOfWindow();

/** In browsers the app behaves as it does on Android. */
export const systemName: 'android' | 'ios' = 'android';
