import { useContext } from 'react';
import { LayerContext } from '#/platform/focus/layers';
import { useNetworkState } from '#/platform/network';
import { sharedValue } from '#/utils/sharedValue';

/**
 * The number of open players. `NoInternet` stays hidden while a player is open: the player continues from its buffer
 * for a while, and shows a lost connection itself.
 */
export const openPlayers = sharedValue(0);

export function holdPlayerOpen() {
  openPlayers.set(openPlayers.get() + 1);
  return () => openPlayers.set(openPlayers.get() - 1);
}

/**
 * Returns whether `NoInternet` covers the page. Components in a dialog get false, because iPhones can't show the notice
 * above a dialog.
 */
export function useOfflineNotice() {
  const isOnPage = !useContext(LayerContext);
  const isPlayerOpen = openPlayers.useValue() > 0;
  return !useNetworkState() && isOnPage && !isPlayerOpen;
}
