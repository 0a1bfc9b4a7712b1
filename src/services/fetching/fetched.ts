import { useEffect, useState } from 'react';
import { useLatest } from './latest';

/**
 * Fetches when the component mounts, and again on `reload`. The old answer is returned until the new one arrives. `renew`
 * fetches in the background: if it fails or nothing has changed, the old answer stays.
 */
export function useFetched<Answer>(fetch: () => Promise<Answer>) {
  const latest = useLatest();
  const [answer, setAnswer] = useState<Answer>();
  const [failure, setFailure] = useState<unknown>();
  const [isLoading, setLoading] = useState(true);

  const reload = () => {
    setFailure(undefined);
    setLoading(true);
    latest(fetch())
      .then(setAnswer, setFailure)
      .finally(() => setLoading(false));
  };

  const renew = async () => {
    const next = await latest(fetch());
    setAnswer((old) => (JSON.stringify(old) === JSON.stringify(next) ? old : next));
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: a page is never reused for other parameters, so `fetch` always requests the same
  useEffect(reload, []);

  return { answer, failure, hasFailed: !!failure, isLoading, reload, renew };
}
