import { type Hearing, type Listening, quietErrors } from './types';

export type * from './types';

interface Recogniser {
  lang: string;
  interimResults: boolean;
  onresult: ((event: { results: ArrayLike<Iterable<{ transcript: string }>> }) => void) | null;
  onerror: ((event: { error: string }) => void) | null;
  onend: (() => void) | null;
  start: () => void;
  stop: () => void;
  abort: () => void;
}

type RecogniserClass = new () => Recogniser;

const { SpeechRecognition, webkitSpeechRecognition } = window as {
  SpeechRecognition?: RecogniserClass;
  webkitSpeechRecognition?: RecogniserClass;
};
const BrowserRecogniser = SpeechRecognition ?? webkitSpeechRecognition;

export const canListen = () => !!BrowserRecogniser;

/**
 * Resolves with false if the user refuses, or has refused before. A missing microphone is no refusal: `listen` reports
 * it as a failure.
 */
export async function askForMicrophone() {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
    for (const track of stream.getTracks()) track.stop();
    return true;
  } catch (failure) {
    return (failure as Error).name !== 'NotAllowedError';
  }
}

/** Never calls `onSound`, because browsers don't report the volume. */
export function listen({ onText, onEnd }: Hearing): Listening {
  if (!BrowserRecogniser) throw new Error('This browser does not recognise speech');
  const recogniser = new BrowserRecogniser();
  let hasFailed = false;
  recogniser.lang = 'en-US';
  recogniser.interimResults = true;
  recogniser.onresult = ({ results }) =>
    onText(Array.from(results, ([best]) => best?.transcript ?? '').join(''));
  recogniser.onerror = ({ error }) => {
    hasFailed = !quietErrors.includes(error);
  };
  recogniser.onend = () => onEnd(hasFailed);
  recogniser.start();
  return {
    stop: () => recogniser.stop(),
    cancel: () => {
      recogniser.onresult = null;
      recogniser.onend = null;
      recogniser.abort();
    },
  };
}
