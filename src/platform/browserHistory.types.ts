/** The entries that the app has in a browser's history, numbered from 0. */
export interface BrowserHistory {
  /**
   * Puts an address on the current entry, or on a new one after it; what came after it is gone then. Without an address
   * the one that is there stays.
   */
  write(entry: number, address: string | undefined, isNew: boolean): void;
  /** Moves over entries. As after a press on the browser's own buttons, `onArrive` tells when that is done. */
  travel(steps: number): void;
  listen(onArrive: (entry: number) => void): () => void;
}
