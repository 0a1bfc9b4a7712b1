import { useText } from '#/localisation';
import { ModalLayer } from '../dialogs/ModalLayer';
import { TvButton } from './TvButton';
import { TvDialog } from './TvDialog';

type ConfirmationModalProps = {
  showModal: boolean;
  /** What is asked; without it, whether to leave the app. */
  title?: string;
  /** Signing out was asked for, so the focus begins on agreeing instead of on staying. */
  isSignOut?: boolean;
  /** What was agreed to is under way. */
  isBusy?: boolean;
  onAccept: () => void;
  /** The other button, and the back key. */
  onBackPressed: () => void;
};

/** Asks before the viewer leaves the app or signs out. */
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
  return (
    <ModalLayer aria-label={question} visible={showModal} onBack={onBackPressed}>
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
          onPress={onBackPressed}
        />
      </TvDialog>
    </ModalLayer>
  );
}
