/** The brightness or volume of the device, from 0 to 1, for a slider in the player. */
export interface DeviceLevel {
  read(): Promise<number>;
  set(level: number): void;
  /** Also called when the user presses the device's volume keys. */
  onChange(listener: (level: number) => void): () => void;
  /**
   * Keeps the system from showing its own volume display beside the player's slider. The returned function allows that
   * again, and restores the former brightness.
   */
  takeOver(): () => void;
}
