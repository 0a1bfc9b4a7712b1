import { useEffect, useState } from 'react';
import { useLatest } from './latest';

/** What a page needs before it can show anything: fetched when it opens, and again by `reload`. */
export function useFetched<Answer>(
  fetch: () => Promise<Answer>,
  onFailure?: (failure: unknown) => void,
) {
  const latest = useLatest();
  const [answer, setAnswer] = useState<Answer>();
  const [failure, setFailure] = useState<unknown>();

  const reload = () => {
    setFailure(undefined);
    latest(fetch()).then(setAnswer, (reason) => {
      setFailure(reason);
      onFailure?.(reason);
    });
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: what a page is opened for never changes
  useEffect(reload, []);

  return { answer, failure, hasFailed: !!failure, reload };
}
