import { lazyPage } from '#/components';
import { providePlayer } from '#/navigation/openPlayer';
import { PlayerShell } from './PlayerShell';

// The players themselves come in the same file as on phones.
export const fetchPlayers = () => import('#/player/players');
providePlayer(fetchPlayers);

/** Films, episodes and trailers. */
export const VodPlayer = lazyPage(async () => {
  const { VodPlayerScreen } = await fetchPlayers();
  return () => <VodPlayerScreen Shell={PlayerShell} />;
});
