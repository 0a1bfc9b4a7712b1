import { useEffect, useRef, useState } from 'react';
import { useText } from '#/localisation';
import platformFlags from '#/platform/flags';
import { type Listening, listen } from '#/platform/speech';
import { trimText } from '#/utils/text';
import { debounce } from '#/utils/timing';

const statusTexts = {
  listening: platformFlags.isTV ? 'listening' : 'speak_now',
  heardNothing: 'did_not_get_any_response',
  failed: 'wentWrong',
};

type VoiceStatus = keyof typeof statusTexts;

/** Silence that ends the listening. */
const SILENCE = 3000;

/** Listens from the start. Once nobody speaks any more, `onSubmit` gets what was said, if anything was. */
export function useDictation(onSubmit: (transcript: string) => void) {
  const text = useText();
  const [status, setStatus] = useState<VoiceStatus>('listening');
  const [transcript, setTranscript] = useState('');
  const current = useRef<Listening>(undefined);
  const submit = useRef(onSubmit);
  submit.current = onSubmit;

  function start() {
    let heard = '';
    setTranscript('');
    setStatus('listening');

    const finish = (hasFailed = false) => {
      waiting.cancel();
      if (heard) submit.current(heard);
      else setStatus(hasFailed ? 'failed' : 'heardNothing');
    };
    const waiting = debounce(() => {
      recogniser.cancel();
      finish();
    }, SILENCE);
    const recogniser = listen({
      onText(said) {
        heard = said.trim();
        setTranscript(heard);
        waiting();
      },
      onSound: waiting,
      onEnd: finish,
    });
    waiting();
    current.current = {
      stop: recogniser.stop,
      cancel() {
        waiting.cancel();
        recogniser.cancel();
      },
    };
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: it listens as soon as it is there, and stops with it
  useEffect(() => {
    start();
    return () => current.current?.cancel();
  }, []);

  const isListening = status === 'listening';
  return {
    isListening,
    /** What was understood so far, else how it goes. */
    line: trimText(transcript) || text(statusTexts[status]),
    toggleStartStop: () => (isListening ? current.current?.stop() : start()),
  };
}
