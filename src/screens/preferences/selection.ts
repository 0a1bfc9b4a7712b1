const isNone = (item: string) => item.toLowerCase() === 'none';

/** The selection after a tap. One item always stays, and "None" stands alone. */
export function toggle(selection: string[], item: string) {
  if (selection.includes(item)) {
    return selection.length > 1 ? selection.filter((other) => other !== item) : selection;
  }
  return isNone(item) ? [item] : [...selection.filter((other) => !isNone(other)), item];
}

/** The order of the taps doesn't matter. */
export const isSameSelection = (one: string[], other: string[]) =>
  one.length === other.length && one.every((item) => other.includes(item));
