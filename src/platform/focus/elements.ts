import type { View } from 'react-native';

/** What is mounted, by `focusId`. Pages that lie under others may use the same names: the last one counts. */
const elements = new Map<string, View[]>();

export function register(id: string, view: View) {
  elements.set(id, [...(elements.get(id) ?? []), view]);
  return () =>
    void elements.set(
      id,
      (elements.get(id) ?? []).filter((other) => other !== view),
    );
}

export const findElement = (id: string) => elements.get(id)?.at(-1);

let moves = 0;

export function noteMove() {
  moves += 1;
}

/** How often the focus has moved. */
export const countMoves = () => moves;
