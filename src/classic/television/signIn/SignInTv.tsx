/*
 * Offers the ways into an account: by password, by a code sent to the typed address, by resetting
 * the password, or by signing up. The password and reset choices switch the step in the parent
 * through `onStep`, while the code and sign-up choices open other pages of the stack. Submitting
 * the field signs nobody in; it only moves the focus to the password button.
 */
import { StyleSheet, Text, View } from 'react-native';
import { colors, typography } from '#/components';
import { useText } from '#/localisation';
import { useSteps } from '../../steps';
import { useSendCode } from '../../useSendCode';
import { FormPage } from '../FormPage';
import { focus, TvButton } from '../kit';
import { IdentifierField } from './IdentifierField';
import { isIdentifier, toIdentifier } from './identifier';

interface SignInTvProps {
  typed: string;
  onType: (typed: string) => void;
  /**
   * There is no value for the account step, because this form is that step; the parent returns to
   * it on back.
   */
  onStep: (step: 'password' | 'reset') => void;
}

export function SignInTv({ typed, onType, onStep }: SignInTvProps) {
  const text = useText();
  const { navigate } = useSteps();
  const { sendCode, isBusy } = useSendCode('SIGN_IN');
  // Blocks just the two buttons that need an identifier. Resetting the password stays possible
  // with an empty or wrong text, which can be corrected in that step.
  const isGood = isIdentifier(typed);

  return (
    <FormPage title={text('sign_in')}>
      <IdentifierField
        typed={typed}
        onType={onType}
        onSubmitEditing={() => focus('with-password')}
      />
      <TvButton
        focusId="with-password"
        buttonText={text('sign_in')}
        disabled={!isGood}
        onPress={() => onStep('password')}
      />
      <TvButton
        buttonText={text('sign_in_with_otp')}
        disabled={!isGood}
        loading={isBusy}
        onPress={() => sendCode(toIdentifier(typed))}
      />
      <TvButton buttonText={`${text('forgot_password')}?`} onPress={() => onStep('reset')} />
      <View style={styles.line} />
      <View style={styles.newcomers}>
        <Text style={styles.question}>{text('new_user')}</Text>
        <TvButton buttonText={text('sign_up')} onPress={() => navigate('SignUp')} />
      </View>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  line: { height: 1, backgroundColor: colors.surfaceHigh },
  newcomers: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  question: {
    ...typography.body,
    color: colors.text,
  },
});
