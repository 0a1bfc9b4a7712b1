/**
 * Features of this build. The app doesn't read `AIRPLAY` and `CHROMECAST`: casting is available when a device build
 * attaches it.
 */
export const FEATURE_FLAG = {
  AIRPLAY: true,
  CHROMECAST: true,
  PIP: false,
  CONVIVA_VIDEO_ANALYTICS: true,
} as const;
