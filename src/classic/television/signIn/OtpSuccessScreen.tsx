/*
 * Tells the viewer that the account was created or the password changed, then leads to the login
 * page. The route's `flowType` picks the message, and `reset` leaves `Login` as the sole page in
 * the stack, so going back cannot reopen the finished steps.
 */
import { useRoute } from '@react-navigation/native';
import { colors, Icon, normalize } from '#/components';
import { useText } from '#/localisation';
import { type StepParams, useSteps } from '../../steps';
import { FormPage } from '../FormPage';
import { TvButton } from '../kit';

export function OtpSuccessScreen() {
  const text = useText();
  const { reset } = useSteps();
  // Any flow other than `SIGN_UP` gets the message about the changed password.
  const { flowType } = useRoute().params as StepParams<'OtpSuccess'>;
  return (
    <FormPage
      mark={<Icon name="Check" size={normalize(100)} color={colors.success} />}
      title={text('success')}
      note={text(
        flowType === 'SIGN_UP'
          ? 'your_account_has_been_created'
          : 'Your_password_has_been_changed_successfully',
      )}
    >
      {/* Not `popTo`: the login page in the stack still shows the form for a forgotten password. */}
      <TvButton
        buttonText={text('sign_in')}
        onPress={() => reset({ routes: [{ name: 'Login' }] })}
      />
    </FormPage>
  );
}
