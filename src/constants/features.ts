/**
 * Features of this build. The app ignores `AIRPLAY` and `CHROMECAST`: it offers casting if `attachCastService` was
 * called.
 */
export const FEATURE_FLAG = {
  AIRPLAY: true,
  CHROMECAST: true,
  PIP: false,
  CONVIVA_VIDEO_ANALYTICS: true,
} as const;
