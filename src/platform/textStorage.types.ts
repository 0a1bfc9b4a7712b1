/** No call throws. */
export interface TextStorage {
  read(key: string): string | null;
  write(key: string, text: string): void;
  remove(key: string): void;
  /** Calls `react` when another window of the browser has changed or removed the text. */
  onChangedElsewhere(key: string, react: () => void): void;
}
