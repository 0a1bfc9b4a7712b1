import { createContext, useContext } from 'react';
import type { Player } from './types';

export const PlayerContext = createContext<Player | null>(null);

/** The player that the component is drawn over. */
export function usePlayer() {
  const player = useContext(PlayerContext);
  if (!player) throw new Error('There is no player around this component');
  return player;
}
