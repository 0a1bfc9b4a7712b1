/** Texts by key that stay on the device. No call fails. */
export interface TextStorage {
  read(key: string): string | null;
  write(key: string, text: string): void;
  remove(key: string): void;
  /** Runs when another window of the browser has written or removed the text. */
  onChangedElsewhere(key: string, react: () => void): void;
}
