/**
 * An object as a service sent it, but without fields that are null or an empty text, which `client.ts` removes. Any
 * field may be missing.
 */
type Answer = Record<string, unknown>;

/**
 * Reads one field of a record. For the field `price`, `value` is `answer.price`. If a service uses another name for the
 * price, the function finds it in `answer`.
 */
type Read<Value> = (value: unknown, answer: Answer) => Value;

/*
 * Marks for fields that not every device gets, such as `onPhones(text)`. They filter nothing: a marked field is read on
 * all devices. They only make its type optional, because the app has to work without it. Fields without a mark are
 * promised to every device that asks, although they may be missing in a single record.
 */
const marked = <Value>(read: Read<Value | undefined>) => read;

/** Only phones and tablets are promised this field. */
export const onPhones = marked;

/** Only televisions are promised this field. */
export const onTelevisions = marked;

/** Services may send this field, but none has promised it. */
export const usual = marked;

/** Services send ids, prices and codes as strings or as numbers. */
export function text(value: unknown) {
  if (typeof value === 'number') return String(value);
  return typeof value === 'string' ? value : undefined;
}

/** For ids that a record requires: an empty string if the service didn't send one. */
export const id = (value: unknown) => text(value) ?? '';

export const inCapitals = (value: unknown) => text(value)?.toUpperCase();

export function number(value: unknown) {
  const found = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof found === 'number' && Number.isFinite(found) ? found : undefined;
}

const flags = new Map(Object.entries({ true: true, false: false, 1: true, 0: false }));

/** Services send flags as booleans, as texts or as numbers. */
export const flag = (value: unknown) => flags.get(`${value}`);

/** Treats a single value as a list with one entry. Entries that `read` can't read are left out. */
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

/** Returns undefined for a missing nested record, where `read` alone would return an empty one. */
export const optional =
  <Value>(read: (value: unknown) => Value) =>
  (value: unknown) =>
    value === undefined || value === null ? undefined : read(value);

/** Reads an object of texts like `{ en: 'Salt', sw: 'Chumvi' }`. Some services send a list of such objects instead. */
export function textsByName(value: unknown) {
  const found: Record<string, string> = {};
  for (const [name, entry] of [value].flat().flatMap((one) => Object.entries(one ?? {}))) {
    const written = text(entry);
    if (written) found[name] = written;
  }
  return found;
}

/**
 * Creates a function that reads a record from a service's answer, field by field. The rest of the app can then trust
 * the record's type. Fields without a value are left out.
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
