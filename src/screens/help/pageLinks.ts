import { CommonModal } from '#/components';
import { openLink } from '#/platform/system';

async function handOver(address: string) {
  if (!(await openLink(address))) CommonModal.show({ title: 'link_cannot_be_opened' });
}

/**
 * Returns whether a link may replace the help page. As in earlier releases, `http:` pages do, while `https:` pages open
 * in the browser.
 */
export function mayOpenInside(address: string) {
  if (/^(http:|about:blank|[/#]|$)/.test(address)) return true;
  if (/^(https|tel|mailto|sms|maps|geo):/.test(address)) handOver(address);
  else CommonModal.show({ title: 'link_cannot_be_opened' });
  return false;
}
