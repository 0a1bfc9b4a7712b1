/*
 * Confirms a finished flow with a check mark and a sentence, and leads back to the 'Login' page.
 * The route must carry `flowType`, since it is read without a check.
 */
import { useRoute } from '@react-navigation/native';
import { StyleSheet, Text } from 'react-native';
import {
  colors,
  formColumn,
  GradientButton,
  GradientWrapper,
  Icon,
  normalize,
  typography,
} from '#/components';
import { useText } from '#/localisation';
import { type StepParams, useSteps } from '../../steps';

export function OtpSuccessScreen() {
  const text = useText();
  const { popTo } = useSteps();
  // 'SIGN_UP' gets the sentence about the new profile. Both other flows fall to the one about the
  // changed password, so a new kind of flow would get that one too.
  const { flowType } = useRoute().params as StepParams<'OtpSuccess'>;
  return (
    <GradientWrapper childrenContainerStyle={[formColumn, styles.page]}>
      <Icon name="Check" size={normalize(63)} color={colors.success} />
      <Text role="heading" style={styles.heading}>
        {text('success')}
      </Text>
      <Text style={styles.text}>
        {text(
          flowType === 'SIGN_UP'
            ? 'profile_creation_success_message'
            : 'password_change_success_message',
        )}
      </Text>
      <GradientButton text={text('sign_in')} onPress={() => popTo('Login')} style={styles.button} />
    </GradientWrapper>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center' },
  heading: typography.title,
  text: {
    ...typography.body,
    textAlign: 'center',
  },
  button: { alignSelf: 'stretch' },
});
