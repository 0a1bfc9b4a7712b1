/**
 * Tells whether a value has no keys of its own, which includes anything that isn't an object, and
 * sorts copies of lists by number.
 */
export const isObjEmpty = (value: unknown) =>
  typeof value !== 'object' || value === null || Object.keys(value).length === 0;

export const sortArrayOfObjectByKey = <Entry extends object>(
  list: readonly Entry[],
  key: keyof Entry,
) => [...list].sort((one, other) => Number(one[key]) - Number(other[key]));

export const sortArrayOfObjectByKeyDescending = <Entry extends object>(
  list: readonly Entry[],
  key: keyof Entry,
) => [...list].sort((one, other) => Number(other[key]) - Number(one[key]));
