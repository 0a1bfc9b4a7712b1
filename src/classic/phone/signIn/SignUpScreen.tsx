/*
 * Puts the code form of the 'SIGN_UP' flow above a link to the terms of use. `LoginComponent`
 * shows `SignUpForm` under its own tabs, so the form must not bring a `ScrollPage`; `SignUpScreen`
 * adds that for use as a page.
 */
import { StyleSheet, Text } from 'react-native';
import { colors, formColumn, ScrollPage, TextLink, typography } from '#/components';
import { PAGETYPE } from '#/constants/account';
import { useText } from '#/localisation';
import { useAppNavigation } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { CodeForm } from './CodeForm';

export function SignUpForm() {
  const text = useText();
  const navigation = useAppNavigation();
  const openTerms = () =>
    navigation.navigate(routeNames.CMSHome, { customPageName: PAGETYPE.TERMS_AND_CONDITIONS });
  return (
    <>
      <CodeForm flowType="SIGN_UP" />
      <Text style={styles.terms}>{text('BySigningUp')}</Text>
      <TextLink label={text('termsOfUse')} color={colors.highlight} onPress={openTerms} />
    </>
  );
}

export function SignUpScreen() {
  const text = useText();
  return (
    <ScrollPage title={text('signUp')} contentStyle={formColumn}>
      <SignUpForm />
    </ScrollPage>
  );
}

const styles = StyleSheet.create({
  terms: {
    ...typography.body,
    textAlign: 'center',
  },
});
