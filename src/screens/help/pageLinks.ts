import { CommonModal } from '#/components';
import { openLink } from '#/platform/system';

async function handOver(address: string) {
  if (!(await openLink(address))) CommonModal.show({ title: 'link_cannot_be_opened' });
}

/**
 * Returns whether a link of a help page may open inside that page. Links to secure sites, phone numbers, mail addresses
 * and maps are handed to the system. All others, like files on the device, are refused.
 */
export function mayOpenInside(address: string) {
  if (/^(http:|about:blank|[/#]|$)/.test(address)) return true;
  if (/^(https|tel|mailto|sms|maps|geo):/.test(address)) handOver(address);
  else CommonModal.show({ title: 'link_cannot_be_opened' });
  return false;
}
