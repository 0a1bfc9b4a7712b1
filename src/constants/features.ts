/** What this build offers. Whether there are receivers to cast to is decided where a device build attaches them. */
export const FEATURE_FLAG = {
  AIRPLAY: true,
  CHROMECAST: true,
  PIP: false,
  CONVIVA_VIDEO_ANALYTICS: true,
} as const;
