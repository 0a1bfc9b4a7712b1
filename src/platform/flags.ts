import { deviceKind, systemName } from './deviceKind';

const isTV = deviceKind === 'tv';
const isIOS = systemName === 'ios';

function platformName() {
  if (isTV) return isIOS ? 'APPLE_TV' : 'ANDROID_TV';
  return isIOS ? 'IOS' : 'ANDROID';
}

/** Decided once when the app loads, so resizing a browser's window doesn't change the flags. */
const platformFlags = {
  isTV,
  isTab: deviceKind === 'tablet',
  isIOS,
  isAndroid: !isIOS,
  isAndroidTv: isTV && !isIOS,
  isTVOS: isTV && isIOS,
  platform: platformName(),
} as const;

export default platformFlags;
