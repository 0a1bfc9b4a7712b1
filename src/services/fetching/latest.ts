import { useEffect, useState } from 'react';

/**
 * Prevents race conditions: only the newest call answers. `const rails = await latest(fetchRails(id))`
 * never settles for an older call, or after `latest.cancel()`, so the code behind its `await` does not run.
 */
export function createLatest() {
  let newest = 0;
  const latest = <Answer>(call: Promise<Answer>) => {
    newest += 1;
    const own = newest;
    return new Promise<Answer>((resolve, reject) => {
      call.then(
        (answer) => own === newest && resolve(answer),
        (failure) => own === newest && reject(failure),
      );
    });
  };
  latest.cancel = () => {
    newest += 1;
  };
  return latest;
}

/** `createLatest` for a component: no call settles after unmount. */
export function useLatest() {
  const [latest] = useState(createLatest);
  useEffect(() => latest.cancel, [latest]);
  return latest;
}
