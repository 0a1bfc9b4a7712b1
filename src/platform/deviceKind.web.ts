import { Dimensions } from 'react-native';
import type { DeviceKind } from './deviceKind.types';

const KINDS: readonly DeviceKind[] = ['phone', 'tablet', 'tv'];

/** `?device=` picks the kind once at start; without it the window's size does. */
function kindOfWindow(): DeviceKind {
  const asked = new URLSearchParams(window.location.search).get('device') as DeviceKind | null;
  if (asked && KINDS.includes(asked)) return asked;
  const { width, height } = Dimensions.get('window');
  return Math.min(width, height) >= 600 ? 'tablet' : 'phone';
}

export const deviceKind: DeviceKind = kindOfWindow();

/** The browser plays and behaves as Android does. */
export const systemName: 'android' | 'ios' = 'android';
