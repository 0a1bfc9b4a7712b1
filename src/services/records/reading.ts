/** An object as a service sent it. Any field may be missing; those that it calls null are left out already. */
type Answer = Record<string, unknown>;

/** Makes a field of the app's record from the one of the same name; `answer` holds those that stand in for it. */
type Read<Value> = (value: unknown, answer: Answer) => Value;

/** Ids, prices and codes come as texts or as numbers. */
export function text(value: unknown) {
  if (typeof value === 'number') return String(value);
  return typeof value === 'string' ? value : undefined;
}

/** An id that its record can't do without. */
export const id = (value: unknown) => text(value) ?? '';

export function number(value: unknown) {
  const found = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof found === 'number' && Number.isFinite(found) ? found : undefined;
}

export const flag = (value: unknown) => (typeof value === 'boolean' ? value : undefined);

/** A single value is a list of one. What can't be read is left out. */
export const list =
  <Value>(read: Read<Value | undefined>) =>
  (value: unknown): Value[] | undefined => {
    if (value === undefined || value === null) return undefined;
    return [value]
      .flat()
      .map((entry) => read(entry, {}))
      .filter((entry) => entry !== undefined);
  };

export const texts = list(text);

/** For a record within another one: none comes of nothing. */
export const optional =
  <Value>(read: (value: unknown) => Value) =>
  (value: unknown) =>
    value === undefined || value === null ? undefined : read(value);

/** Texts by names that the service chooses: keys, or codes of languages. It may send a record for each. */
export function textsByName(value: unknown) {
  const found: Record<string, string> = {};
  for (const [name, entry] of [value].flat().flatMap((one) => Object.entries(one ?? {}))) {
    const written = text(entry);
    if (written) found[name] = written;
  }
  return found;
}

/**
 * Makes the reader of a record from those of its fields, so that the rest of the app can trust its type. What is missing
 * in the answer is missing in the record, too.
 */
export function record<Fields extends object>(
  fields: {
    [Name in keyof Fields]-?: Read<Fields[Name]>;
  },
) {
  const readers = Object.entries(fields) as [string, Read<unknown>][];
  return (sent: unknown): Fields => {
    const answer = (typeof sent === 'object' && sent ? sent : {}) as Answer;
    const found = readers.map(([name, read]) => [name, read(answer[name], answer)]);
    return Object.fromEntries(found.filter(([, value]) => value !== undefined));
  };
}
