/*
 * Tells that the flow is done and offers the way back to signing in. The sentence is chosen by
 * `successMessageOf` from the route parameters, so this page knows nothing about the flows itself.
 */
import { useRoute } from '@react-navigation/native';
import { StyleSheet, Text } from 'react-native';
import {
  COLORS,
  FONTS,
  formColumn,
  GradientButton,
  GradientWrapper,
  Icon,
  normalize,
  normalizeFont,
} from '#/components';
import { useText } from '#/localisation';
import { type StepParams, successMessageOf, useSteps } from '../../steps';

export function OtpSuccess() {
  const text = useText();
  // `popTo` returns to a 'Login' page that is already on the stack and drops the pages above it,
  // where `navigate` or `push` could leave the finished steps behind.
  const { popTo } = useSteps();
  const message = successMessageOf(useRoute().params as StepParams<'OtpSuccess'>);
  return (
    <GradientWrapper childrenContainerStyle={[formColumn, styles.page]}>
      <Icon name="Check" size={normalize(63)} color={COLORS.COLORS_31D37F} />
      <Text role="heading" style={styles.heading}>
        {text('success')}
      </Text>
      <Text style={styles.text}>{text(message)}</Text>
      <GradientButton text={text('sign_in')} onPress={() => popTo('Login')} style={styles.button} />
    </GradientWrapper>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center' },
  heading: {
    color: COLORS.COLOR_FFFFFF,
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: normalizeFont(26),
  },
  text: {
    color: COLORS.COLOR_FFFFFFCC,
    fontFamily: FONTS.ROBOTO_REGULAR,
    fontSize: normalizeFont(17),
    textAlign: 'center',
  },
  button: { alignSelf: 'stretch' },
});
