/*
 * Hands the open player to the components inside `PlayerView`, and throws where there is none.
 */
import { createContext, useContext } from 'react';
import type { Player } from './types';

export const PlayerContext = createContext<Player | null>(null);

export function usePlayer() {
  const player = useContext(PlayerContext);
  if (!player) throw new Error('There is no player around this component');
  return player;
}
