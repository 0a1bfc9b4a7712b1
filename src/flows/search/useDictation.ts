/*
 * Runs speech recognition and turns it into a status, a line of text to show and a submitted
 * transcript. Each text or sound restarts a timer. When the timer runs out or the recogniser ends,
 * `finish` either submits what was heard or sets a status that explains why there is nothing.
 */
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

/** Milliseconds of silence after which listening ends. */
const SILENCE = 3000;

/** Listens to the viewer from mount on. After a silence, calls `onSubmit` with the transcript unless it is empty. */
export function useDictation(onSubmit: (transcript: string) => void) {
  const text = useText();
  const [status, setStatus] = useState<VoiceStatus>('listening');
  const [transcript, setTranscript] = useState('');
  const current = useRef<Listening>(undefined);
  const submit = useRef(onSubmit);
  // Refreshed on each render, because the recogniser's callbacks outlive the render that started
  // them and would otherwise call an outdated `onSubmit`.
  submit.current = onSubmit;

  function start() {
    // A plain variable, since these callbacks would only see the `transcript` state of the render
    // in which they were created.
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
    // Starts the timer even if no sound ever arrives, so that listening also ends in complete
    // silence.
    waiting();
    current.current = {
      stop: recogniser.stop,
      cancel() {
        waiting.cancel();
        recogniser.cancel();
      },
    };
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: starts on mount and stops on unmount
  useEffect(() => {
    start();
    return () => current.current?.cancel();
  }, []);

  const isListening = status === 'listening';
  return {
    isListening,
    line: trimText(transcript) || text(statusTexts[status]),
    toggleStartStop: () => (isListening ? current.current?.stop() : start()),
  };
}
