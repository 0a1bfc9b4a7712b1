/*
 * Builds a link to a title's details page and hands it to the platform's `share` with a message.
 * Failures end in a toast, so callers needn't catch them.
 */
import { applyCustomToast, failureToast } from '#/components';
import { getText } from '#/localisation';
import { share } from '#/platform/share';
import { appAddress } from '#/platform/startAddress';
import { envConfig } from '#/services/environment';
import type { ContentMeta } from '#/services/readers/title';

type SharedTitle = Pick<
  ContentMeta,
  'contentId' | 'contentType' | 'title' | 'defaultTitle' | 'description'
>;

/** People can read the name of the film or series in the link. `readLink` ignores the name. */
export function getSharedUrl({ contentId = '', contentType = '', defaultTitle = '' }: SharedTitle) {
  const webApp = appAddress ?? `${envConfig.protocol}${envConfig.tenantUrl}/`;
  const path = [contentType, defaultTitle.replaceAll(' ', '-'), contentId];
  // Encoding the parts separately keeps a slash in a name from adding a segment: "Up/Down" becomes
  // "Up%2FDown".
  return `${webApp}details/${path.map(encodeURIComponent).join('/')}`;
}

export async function shareTitle(shared: SharedTitle) {
  const { title, description } = shared;
  try {
    // `filter` drops a missing title or description, so no stray blank lines remain.
    const outcome = await share({
      message: [title, description].filter(Boolean).join('\n\n'),
      url: getSharedUrl(shared),
    });
    // Other outcomes show no toast.
    if (outcome === 'copied') applyCustomToast(getText('link_copied'));
  } catch (failure) {
    failureToast(failure);
  }
}
