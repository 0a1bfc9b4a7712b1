/** The entries that the app has in a browser's history, numbered from 0. */
export interface BrowserHistory {
  /**
   * With `isNew`, adds an entry after the current one, which removes all later entries. Otherwise replaces the current
   * entry. Without `address` the address bar doesn't change.
   */
  write(entry: number, address: string | undefined, isNew: boolean): void;
  /** Goes `steps` entries forward, or back if negative. The `listen` callbacks are called when that is done. */
  travel(steps: number): void;
  listen(onArrive: (entry: number) => void): () => void;
}
