export interface DeviceInfo {
  /** The name that the user gave the device in the system's settings. */
  name: string;
  model: string;
  manufacturer: string;
  appVersion: string;
  /** Distinguishes builds with the same `appVersion`. Empty in browsers. */
  buildNumber: string;
  /**
   * Resolves with an id that stays the same while the app is installed; on televisions only until the user signs out.
   */
  getDeviceId(): Promise<string>;
}
