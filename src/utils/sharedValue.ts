import { useSyncExternalStore } from 'react';

/**
 * A value outside the component tree: code anywhere sets it, and the components that use it redraw. For a record of
 * which each component shows one field there is `createObservableRecord`.
 */
export function sharedValue<T>(initial: T) {
  let value = initial;
  const watchers = new Set<() => void>();

  const get = () => value;

  /** Runs `react` after every `set`, until the returned function is called. */
  function watch(react: () => void) {
    watchers.add(react);
    return () => {
      watchers.delete(react);
    };
  }

  return {
    get,
    watch,
    set(next: T) {
      value = next;
      for (const react of [...watchers]) react();
    },
    useValue: () => useSyncExternalStore(watch, get),
  };
}
