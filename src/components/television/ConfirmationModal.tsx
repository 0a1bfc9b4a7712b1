import { useText } from '#/localisation';
import { ModalLayer } from '../dialogs/ModalLayer';
import { TvButton } from './TvButton';
import { TvDialog } from './TvDialog';

type ConfirmationModalProps = {
  showModal: boolean;
  /** Text key of the question. By default it asks whether to leave the app. */
  title?: string;
  /**
   * Labels the buttons "OK" and "Cancel" and focuses "OK" first. By default "Not Now" has the focus first, so that an
   * accidental press doesn't close the app.
   */
  isSignOut?: boolean;
  /** True while `onAccept` is running, which can't be cancelled any more. */
  isBusy?: boolean;
  onAccept: () => void;
  /** Called for the button that declines, and for the back key. */
  onBackPressed: () => void;
};

export function ConfirmationModal({
  showModal,
  title,
  isSignOut = false,
  isBusy = false,
  onAccept,
  onBackPressed,
}: ConfirmationModalProps) {
  const text = useText();
  const question = text(title || 'exit_confirmation');
  const decline = () => isBusy || onBackPressed();
  return (
    <ModalLayer aria-label={question} visible={showModal} onBack={decline}>
      <TvDialog title={question}>
        <TvButton
          buttonText={text(isSignOut ? 'ok' : 'yes')}
          preferredFocus={isSignOut}
          loading={isBusy}
          onPress={onAccept}
        />
        <TvButton
          buttonText={text(isSignOut ? 'cancel' : 'not_now')}
          preferredFocus={!isSignOut}
          disabled={isBusy}
          onPress={decline}
        />
      </TvDialog>
    </ModalLayer>
  );
}
