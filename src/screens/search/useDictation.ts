import { useEffect, useRef, useState } from 'react';
import { type Listening, listen } from '#/platform/speech';
import { debounce } from '#/utils/timing';

type VoiceStatus = 'listening' | 'heardNothing' | 'failed';

/** Silence that ends the listening. */
const SILENCE = 3000;

/** Listens from the start. Once nobody speaks any more, `onSubmit` gets what was said, if anything was. */
export function useDictation(onSubmit: (transcript: string) => void) {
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
      onText(text) {
        heard = text.trim();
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

  return {
    status,
    transcript,
    toggleStartStop: () => (status === 'listening' ? current.current?.stop() : start()),
  };
}
