/**
 * Store pages by platform name; an unset or empty environment variable leaves the built-in link.
 */
export const APP_STORE_URLS: Record<string, string> = {
  IOS: process.env.EXPO_PUBLIC_IOS_STORE_URL || 'https://apps.apple.com/app/id0000000000',
  ANDROID:
    process.env.EXPO_PUBLIC_ANDROID_STORE_URL ||
    'https://play.google.com/store/apps/details?id=tv.mivo.viewer',
};
