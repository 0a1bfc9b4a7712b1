export interface Hearing {
  /** What was understood so far; each text replaces the one before. */
  onText: (text: string) => void;
  /** Something else than silence reaches the microphone. */
  onSound: () => void;
  /** The recogniser has stopped by itself or after `stop`. Having heard nothing is no failure. */
  onEnd: (hasFailed: boolean) => void;
}

export interface Listening {
  /** Enough was said: what was heard is still worked out. */
  stop: () => void;
  /** Turns the microphone off; nothing is told any more. */
  cancel: () => void;
}

/** Errors that only mean that nobody spoke. */
export const quietErrors = ['no-speech', 'speech-timeout', 'aborted'];
