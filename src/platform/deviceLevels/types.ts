/** The brightness or volume of the device, from 0 to 1, for a slider in the player. */
export interface DeviceLevel {
  read(): Promise<number>;
  set(level: number): void;
  /** `listener` is also called when the user presses the device's volume keys. */
  onChange(listener: (level: number) => void): () => void;
  /**
   * Called when the slider is mounted, to hide iOS's own volume display. The returned function is called on unmount: it
   * shows that display again, or restores the former brightness.
   */
  takeOver(): () => void;
}
