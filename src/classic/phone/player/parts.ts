import { createContext, useContext } from 'react';
import type { parts } from '#/player/players';

/**
 * What today's player is made of. It comes with the player's own file: were it imported here, two files that are
 * fetched later would share it, and everybody would load it first.
 */
export type PlayerParts = typeof parts;

export const PartsContext = createContext<PlayerParts | null>(null);

export function useParts() {
  const found = useContext(PartsContext);
  if (!found) throw new Error('There is no player around this component');
  return found;
}

/** The player that the component is drawn over. */
export const usePlayer = () => useParts().usePlayer();
