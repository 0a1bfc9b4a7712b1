import { CommonModal } from '#/components';
import { openLink } from '#/platform/system';

async function handOver(address: string) {
  if (!(await openLink(address))) CommonModal.show({ title: 'link_cannot_be_opened' });
}

/** Only links within the help page stay inside. Released apps couldn't load `http:` addresses anyway. */
export function mayOpenInside(address: string) {
  if (/^(about:blank|[/#]|$)/.test(address)) return true;
  if (/^(https?|tel|mailto|sms|maps|geo):/.test(address)) handOver(address);
  else CommonModal.show({ title: 'link_cannot_be_opened' });
  return false;
}
