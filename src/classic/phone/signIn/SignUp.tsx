/*
 * Offers signing up by a code, with the terms of use below. The form is apart from the page, so
 * that it can also be placed inside another scrolling page without a second title.
 */
import { StyleSheet, Text } from 'react-native';
import { COLORS, FONTS, formColumn, normalizeFont, ScrollPage, TextLink } from '#/components';
import { PAGETYPE } from '#/constants/account';
import { useText } from '#/localisation';
import { useAppNavigation } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { CodeForm } from './CodeForm';

export function SignUpForm() {
  const text = useText();
  const navigation = useAppNavigation();
  // The terms are one of the pages behind the CMSHome route; `customPageName` selects which one
  // opens.
  const openTerms = () =>
    navigation.navigate(routeNames.CMSHome, { customPageName: PAGETYPE.TERMS_AND_CONDITIONS });
  return (
    <>
      <CodeForm flowType="SIGN_UP" />
      <Text style={styles.terms}>{text('BySigningUp')}</Text>
      <TextLink label={text('termsOfUse')} color={COLORS.COLOR_60D7FB} onPress={openTerms} />
    </>
  );
}

export function SignUp() {
  const text = useText();
  return (
    <ScrollPage title={text('signUp')} contentStyle={formColumn}>
      <SignUpForm />
    </ScrollPage>
  );
}

const styles = StyleSheet.create({
  terms: {
    color: COLORS.COLOR_FFFFFFCC,
    fontFamily: FONTS.ROBOTO_REGULAR,
    fontSize: normalizeFont(16),
    textAlign: 'center',
  },
});
