/** The brightness or volume of the device, from 0 to 1, for a slider in the player. */
export interface DeviceLevel {
  read(): Promise<number>;
  set(level: number): void;
  /** `listener` is also called when the user presses the device's volume keys. */
  onChange(listener: (level: number) => void): () => void;
  /**
   * Called when the slider is mounted; the returned function is called when it is unmounted. For the volume, iOS's own
   * volume display is hidden in between. For the brightness, the former value is restored at the end.
   */
  takeOver(): () => void;
}
