import Constants from 'expo-constants';
import type { DeviceInfo } from './deviceInfo.types';
import { deviceKind } from './deviceKind';
import { keptDeviceId } from './keptDeviceId';

/** The order matters: the user agent of Edge, for example, also contains "Chrome/" and "Safari/". */
const BROWSERS = [
  ['Edg/', 'Edge'],
  ['OPR/', 'Opera'],
  ['Firefox/', 'Firefox'],
  ['Chrome/', 'Chrome'],
  ['Safari/', 'Safari'],
] as const;

const browser = BROWSERS.find(([mark]) => navigator.userAgent.includes(mark));

export const deviceInfo: DeviceInfo = {
  name: deviceKind === 'tv' ? 'Television' : 'Browser',
  model: browser?.[1] ?? 'unknown',
  manufacturer: 'unknown',
  appVersion: Constants.expoConfig?.version ?? '',
  buildNumber: '',
  getDeviceId: async () => keptDeviceId(),
};
