export interface DeviceInfo {
  /** What the viewer calls the device. */
  name: string;
  model: string;
  manufacturer: string;
  appVersion: string;
  /** Tells builds of one version apart; a browser has none. */
  buildNumber: string;
  /** Stays the same for as long as the app is installed; a television's only until somebody signs out. */
  getDeviceId(): Promise<string>;
}
