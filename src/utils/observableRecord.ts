/*
 * Keeps several fields in one shared value and reports changes field by field. Each `assign`
 * replaces the whole record and wakes all watchers, and each watcher then compares its own field
 * with the value it last saw. The hooks build on `onChange`.
 */
import { useCallback, useEffect, useRef, useSyncExternalStore } from 'react';
import { sharedValue } from './sharedValue';

/**
 * A `sharedValue` with several fields. `useField` re-renders a component only when the given field changes, because
 * other fields may change many times a second during playback.
 */
export function createObservableRecord<Fields extends object>(initial: Fields) {
  type Name = keyof Fields;
  const fields = sharedValue(initial);

  const get = <Field extends Name>(name: Field) => fields.get()[name];

  const assign = (changes: Partial<Fields>) => fields.set({ ...fields.get(), ...changes });

  function onChange<Field extends Name>(name: Field, react: (value: Fields[Field]) => void) {
    let known = get(name);
    return fields.watch(() => {
      if (Object.is(get(name), known)) return;
      // Updated before `react`, so that a change made within `react` is compared with the new
      // value.
      known = get(name);
      react(known);
    });
  }

  return {
    get,
    assign,
    onChange,
    set: <Field extends Name>(name: Field, value: Fields[Field]) =>
      assign({ [name]: value } as unknown as Partial<Fields>),
    toggle: (name: Name) => assign({ [name]: !get(name) } as Partial<Fields>),
  };
}

export type ObservableRecord<Fields extends object> = ReturnType<
  typeof createObservableRecord<Fields>
>;

export function useField<Fields extends object, Name extends keyof Fields>(
  record: ObservableRecord<Fields>,
  name: Name,
) {
  // A new function on each render would make React subscribe again each time.
  const subscribe = useCallback(
    (redraw: () => void) => record.onChange(name, redraw),
    [record, name],
  );
  return useSyncExternalStore(subscribe, () => record.get(name));
}

export function useFieldChange<Fields extends object, Name extends keyof Fields>(
  record: ObservableRecord<Fields>,
  name: Name,
  react: (value: Fields[Name]) => void,
) {
  // Holds the callback of the latest render, so a new callback needs no new subscription.
  const latest = useRef(react);
  latest.current = react;
  useEffect(() => record.onChange(name, (value) => latest.current(value)), [record, name]);
}
