/** A setting of the whole device between 0 and 1, with its own control in the player. */
export interface DeviceLevel {
  read(): Promise<number>;
  set(level: number): void;
  /** Also runs when the viewer presses the device's own keys. Returns how to stop listening. */
  onChange(listener: (level: number) => void): () => void;
  /** While the app shows a control of it, the system shows none. Returns how to hand it back. */
  takeOver(): () => void;
}
