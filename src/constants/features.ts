/** What this build offers. */
export const FEATURE_FLAG = {
  AIRPLAY: true,
  CHROMECAST: true,
  PIP: false,
  CONVIVA_VIDEO_ANALYTICS: true,
} as const;
