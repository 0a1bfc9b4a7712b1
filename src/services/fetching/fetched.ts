import { useEffect, useState } from 'react';
import { useLatest } from './latest';

/**
 * Fetches on mount, and again by `reload`: for what a page can't be drawn without. The former answer stays until a
 * new one is here.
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

  // biome-ignore lint/correctness/useExhaustiveDependencies: what a page is opened for never changes
  useEffect(reload, []);

  return { answer, failure, hasFailed: !!failure, isLoading, reload };
}
