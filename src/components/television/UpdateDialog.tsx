/*
 * Offers an update in a `TvDialog`, with the focus first on the button that starts it.
 */
import type { UpdateNoticeProps } from '../dialogs/AppUpgradeModal';
import { TvButton } from './TvButton';
import { TvDialog } from './TvDialog';

/** The television version of `AppUpgradeModal`. */
export function UpdateDialog({ config, onUpdate, onSkip }: UpdateNoticeProps) {
  // Without `cancelButtonText` there is no button to skip the update.
  return (
    <TvDialog title={config.title} message={config.subTitle}>
      <TvButton preferredFocus buttonText={config.actionButtonText ?? ''} onPress={onUpdate} />
      {!!config.cancelButtonText && (
        <TvButton buttonText={config.cancelButtonText} onPress={onSkip} />
      )}
    </TvDialog>
  );
}
