import { useCallback, useEffect, useRef, useSyncExternalStore } from 'react';
import { sharedValue } from './sharedValue';

/**
 * A shared value whose fields are read, set and watched one by one, for state that many components of a
 * page share while playback goes on: `useField` redraws a component only for the field it shows.
 */
export function createObservableRecord<Fields extends object>(initial: Fields) {
  type Name = keyof Fields;
  const fields = sharedValue(initial);

  const get = <Field extends Name>(name: Field) => fields.get()[name];

  /** Sets the given fields; the others stay. */
  const assign = (changes: Partial<Fields>) => fields.set({ ...fields.get(), ...changes });

  /** Runs `react` with the new value at every change of a field, until the returned function is called. */
  function onChange<Field extends Name>(name: Field, react: (value: Fields[Field]) => void) {
    let known = get(name);
    return fields.watch(() => {
      if (Object.is(get(name), known)) return;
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
    /** For fields that are true or false. */
    toggle: (name: Name) => assign({ [name]: !get(name) } as Partial<Fields>),
  };
}

export type ObservableRecord<Fields extends object> = ReturnType<
  typeof createObservableRecord<Fields>
>;

/** The value of a field in a component, which is drawn again whenever it changes. */
export function useField<Fields extends object, Name extends keyof Fields>(
  record: ObservableRecord<Fields>,
  name: Name,
) {
  const subscribe = useCallback(
    (redraw: () => void) => record.onChange(name, redraw),
    [record, name],
  );
  return useSyncExternalStore(subscribe, () => record.get(name));
}

/** Runs `react` in a component with the new value at every change of a field. */
export function useFieldChange<Fields extends object, Name extends keyof Fields>(
  record: ObservableRecord<Fields>,
  name: Name,
  react: (value: Fields[Name]) => void,
) {
  const latest = useRef(react);
  latest.current = react;
  useEffect(() => record.onChange(name, (value) => latest.current(value)), [record, name]);
}
