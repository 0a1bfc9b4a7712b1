export interface Hearing {
  /** Called with everything that was understood so far. */
  onText: (text: string) => void;
  /** Called while the microphone hears something. */
  onSound: () => void;
  /** Called when the recogniser has stopped, by itself or after `stop`. Hearing nothing is not a failure. */
  onEnd: (hasFailed: boolean) => void;
}

export interface Listening {
  /** Turns the microphone off. The text of what was said until then still arrives. */
  stop: () => void;
  /** Turns the microphone off. The listeners are not called any more. */
  cancel: () => void;
}

/** Errors that are not shown as a failure: nobody spoke, or the recogniser was stopped. */
export const quietErrors = ['no-speech', 'speech-timeout', 'aborted'];
