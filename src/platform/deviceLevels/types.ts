/** The brightness or volume of the device, from 0 to 1, for a slider in the player. */
export interface DeviceLevel {
  read(): Promise<number>;
  set(level: number): void;
  /** Also called when the user presses the device's volume keys. */
  onChange(listener: (level: number) => void): () => void;
  /**
   * Called when the slider is mounted: hides the system's own volume display. The returned function shows the display
   * again and restores the brightness.
   */
  takeOver(): () => void;
}
