/** Whether a value is no record, or one without fields. */
export const isObjEmpty = (value: unknown) =>
  typeof value !== 'object' || value === null || Object.keys(value).length === 0;

/** A copy of a list, the lowest number under a key first. The numbers may come as texts. */
export const sortArrayOfObjectByKey = <Entry extends object>(
  list: readonly Entry[],
  key: keyof Entry,
) => [...list].sort((one, other) => Number(one[key]) - Number(other[key]));

/** A copy with the highest number first; equal ones keep their order. */
export const sortArrayOfObjectByKeyDescending = <Entry extends object>(
  list: readonly Entry[],
  key: keyof Entry,
) => [...list].sort((one, other) => Number(other[key]) - Number(one[key]));
