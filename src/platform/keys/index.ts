/** Phones and tablets have no keyboard that a page would listen to. */
export function useKeys(_handler: (key: string) => boolean) {}
