import { useContext } from 'react';
import { LayerContext } from '#/platform/focus/layers';
import { useNetworkState } from '#/platform/network';
import { sharedValue } from '#/utils/sharedValue';

/** How many players are on screen. They tell of a lost connection themselves, and go on without it for a while. */
export const openPlayers = sharedValue(0);

/** For a player, while it is there. */
export function holdPlayerOpen() {
  openPlayers.set(openPlayers.get() + 1);
  return () => openPlayers.set(openPlayers.get() - 1);
}

/** Whether the notice of a lost connection, `NoInternet`, lies over a page. It may have to wait until a dialog closes. */
export function useOfflineNotice() {
  const isOnPage = !useContext(LayerContext);
  const isPlayerOpen = openPlayers.useValue() > 0;
  return !useNetworkState() && isOnPage && !isPlayerOpen;
}
