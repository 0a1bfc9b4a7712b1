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
 * For buttons that change something at the service. While a call is pending, `run` ignores further calls, so a double
 * press sends one request. The code after `await run()` also runs if the component has been unmounted in the meantime.
 */
export function useOneCall() {
  const { run, isBusy } = useRunning();
  return { run, isBusy };
}

/**
 * Like `useOneCall`, but `run` never settles after `cancel` or unmount. For calls like signing in, whose answer only
 * matters while the page is open.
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
