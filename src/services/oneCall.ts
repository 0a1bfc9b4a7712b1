import { useRef, useState } from 'react';
import { useLatest } from './latest';

/**
 * For buttons that send something: one press, one call. A press while the call is under way is ignored, and
 * after `cancel`, or once the page is gone, the answer changes nothing: in both cases `run` never settles.
 */
export function useOneCall() {
  const latest = useLatest();
  const isRunning = useRef(false);
  const [isBusy, setBusy] = useState(false);

  const mark = (running: boolean) => {
    isRunning.current = running;
    setBusy(running);
  };

  async function run<Answer>(call: () => Promise<Answer>): Promise<Answer> {
    if (isRunning.current) return new Promise(() => {});
    mark(true);
    try {
      return await latest(call());
    } finally {
      mark(false);
    }
  }

  const cancel = () => {
    latest.cancel();
    mark(false);
  };

  return { run, cancel, isBusy };
}
