export interface Hearing {
  /** Called with everything that was understood so far. */
  onText: (text: string) => void;
  onSound: () => void;
  /** Called when the recogniser has stopped, by itself or after `stop`. Hearing nothing is not a failure. */
  onEnd: (hasFailed: boolean) => void;
}

export interface Listening {
  /** Turns the microphone off. `onText` is still called with what was said before that. */
  stop: () => void;
  /** Turns the microphone off, and calls none of the callbacks any more. */
  cancel: () => void;
}

/** Errors that are not shown as a failure: nobody spoke, or the recogniser was stopped. */
export const quietErrors = ['no-speech', 'speech-timeout', 'aborted'];
