import { createContext, useContext } from 'react';
import type { parts } from '#/player/players';

/** `PartsContext` provides these components, because importing them would put them into every device's first load. */
export type PlayerParts = typeof parts;

export const PartsContext = createContext<PlayerParts | null>(null);

export function useParts() {
  const found = useContext(PartsContext);
  if (!found) throw new Error('There is no player around this component');
  return found;
}

export const usePlayer = () => useParts().usePlayer();
