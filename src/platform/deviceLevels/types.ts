/** The brightness or volume of the device, from 0 to 1, for a slider in the player. */
export interface DeviceLevel {
  read(): Promise<number>;
  set(level: number): void;
  /** Also called when the user presses the device's volume keys. Returns a function that removes the listener. */
  onChange(listener: (level: number) => void): () => void;
  /**
   * Called when the player shows its own slider, so that the system doesn't show its volume display too. Returns a
   * function that ends this and restores the brightness.
   */
  takeOver(): () => void;
}
