import platformFlags from '#/platform/flags';
import { openLinkInApp } from '#/platform/system';
import type { PlayerControlStore } from '#/player/controlStore';

/** Shows an advertiser's page over the player. On iPhones the video would continue behind the page, so it is paused. */
export async function openAdvertiser(control$: PlayerControlStore, address: string) {
  const pausesPlayback = platformFlags.isIOS && !control$.get('isPaused');
  if (pausesPlayback) control$.set('isPaused', true);
  await openLinkInApp(address);
  if (pausesPlayback) control$.set('isPaused', false);
}
