/*
 * Importing this module hands the loader of the players to the navigation; `VodPlayer` uses the
 * same loader when its page loads.
 */
import { lazyPage } from '#/components';
import { providePlayer } from '#/navigation/openPlayer';
import { PlayerShell } from './PlayerShell';

export const fetchPlayers = () => import('#/player/players');
providePlayer(fetchPlayers);

export const VodPlayer = lazyPage(async () => {
  const { VodPlayerScreen } = await fetchPlayers();
  return () => <VodPlayerScreen Shell={PlayerShell} />;
});
