const isNone = (item: string) => item.toLowerCase() === 'none';

/** Returns the selection after a tap on `item`. One item always remains selected, and "None" excludes all others. */
export function toggle(selection: string[], item: string) {
  if (selection.includes(item)) {
    return selection.length > 1 ? selection.filter((other) => other !== item) : selection;
  }
  return isNone(item) ? [item] : [...selection.filter((other) => !isNone(other)), item];
}

export const isSameSelection = (one: string[], other: string[]) =>
  one.length === other.length && one.every((item) => other.includes(item));
