import { useSyncExternalStore } from 'react';

/**
 * A value outside the component tree. Any code can set it, and components that use it re-render. If each component
 * only needs one field of a record, use `createObservableRecord`.
 */
export function sharedValue<T>(initial: T) {
  let value = initial;
  const watchers = new Set<() => void>();

  const get = () => value;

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
