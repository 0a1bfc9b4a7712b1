import { CommonModal } from '#/components';
import { openLink } from '#/platform/system';

async function handOver(address: string) {
  if (!(await openLink(address))) CommonModal.show({ title: 'link_cannot_be_opened' });
}

/**
 * Whether a link of a help page opens inside that page. Calls, mails, maps and safe addresses go to the system;
 * files of the device and anything unknown open nowhere.
 */
export function mayOpenInside(address: string) {
  if (/^(http:|about:blank|[/#]|$)/.test(address)) return true;
  if (/^(https|tel|mailto|sms|maps|geo):/.test(address)) handOver(address);
  else CommonModal.show({ title: 'link_cannot_be_opened' });
  return false;
}
