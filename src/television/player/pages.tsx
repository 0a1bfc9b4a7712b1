import { lazyPage } from '#/components';
import { providePlayer } from '#/navigation/openPlayer';
import { PlayerShell } from './PlayerShell';

// Imports the same lazily loaded bundle as phones do.
export const fetchPlayers = () => import('#/player/players');
providePlayer(fetchPlayers);

/** Plays films, episodes and trailers. */
export const VodPlayer = lazyPage(async () => {
  const { VodPlayerScreen } = await fetchPlayers();
  return () => <VodPlayerScreen Shell={PlayerShell} />;
});
