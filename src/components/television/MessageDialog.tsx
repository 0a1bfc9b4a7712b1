/*
 * Turns the configuration of a message into a `TvDialog` with one or two buttons, and translates
 * its text keys.
 */
import { useText } from '#/localisation';
import type { MessageProps } from '../dialogs/CommonModal';
import { TvButton } from './TvButton';
import { TvDialog } from './TvDialog';

/** The television version of `CommonModal`. */
export function MessageDialog({ config, isBusy, onConfirm, onClose }: MessageProps) {
  const text = useText();
  // While busy, the buttons lose their handlers, so `onConfirm` can't run twice. They aren't
  // `disabled`, which would dim them.
  return (
    <TvDialog title={text(config.title || 'title')} message={text(config.description)}>
      <TvButton
        preferredFocus={!config.focusesClose}
        buttonText={text(config.confirmButtonText || 'close')}
        loading={isBusy}
        onPress={isBusy ? undefined : onConfirm}
      />
      {!!config.closeButtonText && (
        <TvButton
          preferredFocus={config.focusesClose}
          buttonText={text(config.closeButtonText)}
          onPress={isBusy ? undefined : onClose}
        />
      )}
    </TvDialog>
  );
}
