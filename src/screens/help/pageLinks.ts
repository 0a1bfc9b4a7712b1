import { CommonModal } from '#/components';
import { openLink } from '#/platform/system';

async function handOver(address: string) {
  if (!(await openLink(address))) CommonModal.show({ title: 'link_cannot_be_opened' });
}

/** Lets `http:` links replace the help page, as in earlier releases. Opens `https:` links in the browser instead. */
export function mayOpenInside(address: string) {
  if (/^(http:|about:blank|[/#]|$)/.test(address)) return true;
  if (/^(https|tel|mailto|sms|maps|geo):/.test(address)) handOver(address);
  else CommonModal.show({ title: 'link_cannot_be_opened' });
  return false;
}
