/** A browser's back button belongs to the navigator. */
export function useBack(_handler: () => boolean) {}
