import { useContext } from 'react';
import { LayerContext } from '#/platform/focus/layers';
import { useNetworkState } from '#/platform/network';
import { sharedValue } from '#/utils/sharedValue';

/**
 * Number of open players. `NoInternet` stays hidden while there are any: players go on from their buffer for a while,
 * and show a lost connection themselves.
 */
export const openPlayers = sharedValue(0);

/** Counts a player as open until the returned function is called. */
export function holdPlayerOpen() {
  openPlayers.set(openPlayers.get() + 1);
  return () => openPlayers.set(openPlayers.get() - 1);
}

/**
 * Whether the offline notice, `NoInternet`, covers the page. Always false for components in a dialog, because on
 * iPhones the notice can't open until the dialog is closed.
 */
export function useOfflineNotice() {
  const isOnPage = !useContext(LayerContext);
  const isPlayerOpen = openPlayers.useValue() > 0;
  return !useNetworkState() && isOnPage && !isPlayerOpen;
}
