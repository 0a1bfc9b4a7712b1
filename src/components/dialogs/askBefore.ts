import { failureToast } from '../toasts/toast';
import { CommonModal, type CommonModalConfig } from './CommonModal';

type Question = Pick<CommonModalConfig, 'title' | 'description'> &
  Partial<Pick<CommonModalConfig, 'confirmButtonText' | 'closeButtonText' | 'removes'>>;

/** Asks before something is changed. The dialog stays until that is done; what went wrong is told. */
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
