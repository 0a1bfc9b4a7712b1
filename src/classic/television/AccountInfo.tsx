/*
 * Shows the email address and phone number of a signed-in viewer, or a way to the sign-in page for
 * others. The choice follows the store, so the page changes by itself when the viewer signs out.
 * Signing out goes through a confirmation, which is given `leave` to carry out.
 */
import { StyleSheet, Text, View } from 'react-native';
import {
  CommonModal,
  colors,
  normalize,
  normalizeHeight,
  textSizes,
  typography,
} from '#/components';
import { confirmTelevisionSignOut, signOutOfTelevision } from '#/flows/signOut';
import { useText } from '#/localisation';
import { openPage, ResetStack } from '#/navigation/navigationRef';
import { routeNames } from '#/navigation/routes';
import { useAppSelector } from '#/store';
import { selectIsSignedIn, selectSubscriber } from '#/store/selectors';
import { GradientPage, TvButton } from './kit';

/**
 * The stack is reset after signing out has ended. If that fails, the error stops this function and
 * the viewer stays on the page.
 */
async function leave() {
  await signOutOfTelevision();
  ResetStack(routeNames.MIVOLOGIN);
}

function Account() {
  const text = useText();
  // Without a subscriber each of these is undefined, and both rows show the text for a missing
  // value.
  const { email, phoneNumber, passwordExists } = useAppSelector(selectSubscriber) ?? {};

  // Opens an explanation and changes nothing itself. The title for setting a password needs an
  // explicit `false`; while `passwordExists` is undefined, the one for changing it is used.
  const explainPassword = () =>
    CommonModal.show({
      title: passwordExists === false ? 'setPassword' : 'changePassword',
      description: 'modal_description',
    });

  // The names serve as React keys below, so two rows must not have the same name in any language.
  const rows = [
    { name: text('email'), value: email },
    { name: text('MOBILE'), value: phoneNumber },
  ];
  return (
    <>
      {rows.map(({ name, value }) => (
        <View key={name} style={styles.row}>
          <Text style={styles.name}>{name}</Text>
          <Text style={styles.value}>{value ?? text('nA')}</Text>
        </View>
      ))}
      <TvButton buttonText={text('change_password')} onPress={explainPassword} />
      <TvButton buttonText={text('logout')} onPress={() => confirmTelevisionSignOut(leave)} />
    </>
  );
}

export function AccountInfo() {
  const text = useText();
  const isSignedIn = useAppSelector(selectIsSignedIn);
  return (
    <GradientPage>
      <View style={styles.column}>
        {isSignedIn ? (
          <Account />
        ) : (
          <>
            <Text style={styles.name}>{text('signin_with')}</Text>
            <Text style={styles.value}>{text('mobile_browser')}</Text>
            <TvButton
              buttonText={text('signin')}
              onPress={() => openPage(routeNames.SIGN_IN_COMPONENT)}
            />
          </>
        )}
      </View>
    </GradientPage>
  );
}

const styles = StyleSheet.create({
  column: { width: normalize(760), gap: normalizeHeight(28) },
  row: { flexDirection: 'row', gap: normalize(24) },
  name: {
    ...typography.body,
    width: normalize(260),
    color: colors.textMuted,
  },
  value: {
    ...typography.heading,
    flexShrink: 1,
    fontSize: textSizes.regular,
  },
});
