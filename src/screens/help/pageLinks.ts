import { CommonModal } from '#/components';
import { openLink } from '#/platform/system';

async function handOver(address: string) {
  if (!(await openLink(address))) CommonModal.show({ title: 'link_cannot_be_opened' });
}

/**
 * Returns true for `http:` pages and headings of the same page, which open inside the help page. `https:` pages, phone
 * numbers, mail addresses and maps are handed to the system. Other addresses, such as local files, are refused.
 */
export function mayOpenInside(address: string) {
  if (/^(http:|about:blank|[/#]|$)/.test(address)) return true;
  if (/^(https|tel|mailto|sms|maps|geo):/.test(address)) handOver(address);
  else CommonModal.show({ title: 'link_cannot_be_opened' });
  return false;
}
