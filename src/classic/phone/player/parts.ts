import { createContext, useContext } from 'react';
import type { parts } from '#/player/players';

/** Only the type is imported. Importing the components, too, would put them into the first load of every device. */
export type PlayerParts = typeof parts;

export const PartsContext = createContext<PlayerParts | null>(null);

export function useParts() {
  const found = useContext(PartsContext);
  if (!found) throw new Error('There is no player around this component');
  return found;
}

export const usePlayer = () => useParts().usePlayer();
