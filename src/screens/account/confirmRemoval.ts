import { CommonModal, failureToast } from '#/components';
import { getText } from '#/localisation';

/** Asks before a device, or all of them, is signed out. The dialog stays until it is done. */
export function confirmRemoval(what: string, remove: () => Promise<void>) {
  CommonModal.show({
    title: 'confirm_device_removal',
    description: `${getText('remove')} ${what}?`,
    confirmButtonText: 'remove',
    onPressConfirm: async () => {
      try {
        await remove();
      } catch (failure) {
        failureToast(failure);
      } finally {
        CommonModal.hide();
      }
    },
    closeButtonText: 'cancel',
  });
}
