import { useEffect, useRef, useState } from 'react';
import { createLatest } from './latest';

/** Fetches data in parts, for example a guide day by day. If fetching a part again fails, its old data is kept. */
export function useFetchedParts<Key extends string | number, Answer>(
  fetch: (key: Key) => Promise<Answer>,
  known: Partial<Record<Key, Answer>> = {},
) {
  const [parts, setParts] = useState(known);
  const [failed, setFailed] = useState<Partial<Record<Key, boolean>>>({});
  const calls = useRef(new Map<Key, ReturnType<typeof createLatest>>()).current;
  useEffect(
    () => () => {
      for (const latest of calls.values()) latest.cancel();
    },
    [calls],
  );

  function load(key: Key) {
    const latest = calls.get(key) ?? createLatest();
    calls.set(key, latest);
    const mark = (hasFailed: boolean) => setFailed((others) => ({ ...others, [key]: hasFailed }));
    mark(false);
    latest(fetch(key)).then(
      (answer) => setParts((others) => ({ ...others, [key]: answer })),
      () => mark(true),
    );
  }
  return { parts, failed, load };
}
