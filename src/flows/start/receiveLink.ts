import { Linking } from 'react-native';
import { readLink } from '#/navigation/links';
import type { DeepLinkParams } from '#/store/types';
import { followLink } from '../followIntention';

let isStarting = true;
/** A link that has arrived while the app was starting. */
let early: DeepLinkParams | null = null;

/**
 * Opens the link of another app or of a push message. While the app is starting, the link waits for the menu, without
 * which the home page would only have its settings.
 */
export function receiveLink(link: DeepLinkParams | null) {
  if (isStarting) early = link;
  else followLink(link);
}

/** Returns the link that the splash page has to open when the app has started. */
export async function takeFirstLink() {
  const url = await Linking.getInitialURL().catch(() => null);
  isStarting = false;
  return early ?? (url ? readLink(url) : null);
}
