/*
 * Asks the viewer to confirm a removal, naming what will go, before `remove` is run.
 */
import { askBefore } from '#/components';
import { getText } from '#/localisation';

export const confirmRemoval = (what: string, remove: () => Promise<void>) =>
  askBefore(remove, {
    title: 'confirm_device_removal',
    description: `${getText('remove')} ${what}?`,
    confirmButtonText: 'remove',
    closeButtonText: 'cancel',
    focusesClose: true,
  });
