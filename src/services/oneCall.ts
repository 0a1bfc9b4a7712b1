import { useRef, useState } from 'react';
import { useLatest } from './latest';

function useRunning() {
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
      return await call();
    } finally {
      mark(false);
    }
  }

  return { run, isBusy, mark };
}

/**
 * For buttons that send something: one press, one call. A press while the call is under way is ignored: `run` then
 * never settles. Otherwise it does, also when the page is gone by then: what was changed is changed, and the viewer
 * has to hear of it. So what comes after it says how it went before it asks whether the page is still open.
 */
export function useOneCall() {
  const { run, isBusy } = useRunning();
  return { run, isBusy };
}

/**
 * The same for what only the open page wants to know, and for ways in, like signing in. After `cancel`, or once the
 * page is gone, the answer changes nothing: `run` never settles.
 */
export function usePageCall() {
  const latest = useLatest();
  const { run, isBusy, mark } = useRunning();
  const cancel = () => {
    latest.cancel();
    mark(false);
  };
  return {
    run: <Answer>(call: () => Promise<Answer>) => run(() => latest(call())),
    cancel,
    isBusy,
  };
}
