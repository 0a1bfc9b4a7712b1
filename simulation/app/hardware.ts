/**
 * The device on which this copy of the app runs. `device.ts` provides it, together with a clock, a network and a storage
 * of its own.
 */
export interface Hardware {
  kind: 'laptop' | 'phone' | 'television';
  /** Whether the stream can be loaded. */
  isOnline(): boolean;
  /** Seconds of every film and episode. */
  lengthOf(title: string): number;
  /** Called when a film or an episode appears on the screen. */
  begins(title: string, position: number): void;
  /** Called every second while the picture moves. */
  shows(title: string, position: number): void;
  appState: 'active' | 'background';
  /** Tells the app that it went to the background or came back. */
  appStateListeners: Set<(state: string) => void>;
}

declare global {
  const hardware: Hardware;
}
