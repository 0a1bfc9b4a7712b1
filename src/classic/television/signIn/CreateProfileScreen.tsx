/*
 * Shows the form that sets a new password and leaves checking and saving to `useNewPasswordStep`.
 * The fields and the button share one `save`, which must cope with an incomplete entry itself,
 * because the keyboard can submit while the button is disabled.
 */
import { NewPasswordFields } from '#/components';
import { useText } from '#/localisation';
import { useNewPasswordStep } from '../../useNewPasswordStep';
import { FormPage } from '../FormPage';
import { TvButton } from '../kit';

/** Asks for a new password after the old one was forgotten. */
export function CreateProfileScreen() {
  const text = useText();
  const { entry, isBusy, save } = useNewPasswordStep();
  return (
    <FormPage title={text('reset_password')} note={text('different_password')}>
      <NewPasswordFields entry={entry} onSubmitEditing={save} />
      <TvButton
        buttonText={text('reset_password')}
        disabled={!entry.isGood}
        loading={isBusy}
        onPress={save}
      />
    </FormPage>
  );
}
