/*
 * Sends a code to a viewer who forgot the password. The typed text belongs to the parent, so it
 * survives a change of step, and `useSendCode` opens the code page once the request succeeds.
 */
import { useText } from '#/localisation';
import { useSendCode } from '../../useSendCode';
import { FormPage } from '../FormPage';
import { TvButton } from '../kit';
import { IdentifierField } from './IdentifierField';
import { isIdentifier, toIdentifier } from './identifier';

interface ResetPasswordProps {
  typed: string;
  onType: (typed: string) => void;
}

export function ResetPassword({ typed, onType }: ResetPasswordProps) {
  const text = useText();
  const { sendCode, isBusy } = useSendCode('FORGOT_PASSWORD');
  const isGood = isIdentifier(typed);
  // Guards the keyboard's submit, which the disabled button does not cover. The promise from
  // `toIdentifier` goes on unawaited, because `sendCode` awaits it and reports its failure.
  const proceed = () => isGood && sendCode(toIdentifier(typed));

  return (
    <FormPage title={text('forgotPassword')} note={text('forgotPasswordSubText')}>
      <IdentifierField typed={typed} onType={onType} onSubmitEditing={proceed} />
      <TvButton
        buttonText={text('proceed')}
        disabled={!isGood}
        loading={isBusy}
        onPress={proceed}
      />
    </FormPage>
  );
}
