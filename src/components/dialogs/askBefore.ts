import { failureToast } from '../toasts/toast';
import { CommonModal, type CommonModalConfig } from './CommonModal';

type Question = Pick<CommonModalConfig, 'title' | 'description'> &
  Partial<Pick<CommonModalConfig, 'confirmButtonText' | 'closeButtonText' | 'focusesClose'>>;

/** The dialog stays open until `change` has finished. A toast tells the viewer if it failed. */
export const askBefore = (change: () => Promise<unknown>, question: Question) =>
  CommonModal.show({
    confirmButtonText: 'yes',
    closeButtonText: 'no',
    ...question,
    onPressConfirm: async () => {
      try {
        await change();
      } catch (failure) {
        failureToast(failure);
      } finally {
        CommonModal.hide();
      }
    },
  });
