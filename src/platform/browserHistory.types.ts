/** The entries that the app has in a browser's history, numbered from 0. */
export interface BrowserHistory {
  /**
   * Replaces the current entry, or adds an entry after it if `isNew` is true. Without `address` the address bar stays
   * the same.
   */
  write(entry: number, address: string | undefined, isNew: boolean): void;
  /** Goes `steps` entries forward, or back if negative. The `listen` callbacks are called when that is done. */
  travel(steps: number): void;
  listen(onArrive: (entry: number) => void): () => void;
}
