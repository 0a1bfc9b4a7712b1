/** Also true for anything that isn't an object. */
export const isObjEmpty = (value: unknown) =>
  typeof value !== 'object' || value === null || Object.keys(value).length === 0;

/** Returns a copy of the list, sorted by the number under `key`, lowest first. The numbers may be texts. */
export const sortArrayOfObjectByKey = <Entry extends object>(
  list: readonly Entry[],
  key: keyof Entry,
) => [...list].sort((one, other) => Number(one[key]) - Number(other[key]));

export const sortArrayOfObjectByKeyDescending = <Entry extends object>(
  list: readonly Entry[],
  key: keyof Entry,
) => [...list].sort((one, other) => Number(other[key]) - Number(one[key]));
