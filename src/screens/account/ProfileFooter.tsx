/*
 * Ends the profile page with a sign-out row for signed-in viewers and a version line for everyone.
 * Pressing the row opens a confirmation, and only its confirm button leads to `signOut`.
 */
import { StyleSheet, Text } from 'react-native';
import { COLORS, CommonModal, FONTS, Icon, ListRow, normalizeFont, RowGroup } from '#/components';
import { signOutLocally } from '#/flows/signOut';
import { useText } from '#/localisation';
import { deviceInfo } from '#/platform/deviceInfo';
import { envConfig } from '#/services/environment';
import { fetchLogOut } from '#/services/signIn';
import { useAppSelector } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';

/** Whoever wants to be signed out is, whatever the service makes of it. */
async function signOut() {
  // The service is asked first and its answer awaited, while the session still exists. Without the
  // `catch`, a failed request would stop the local sign-out below.
  await fetchLogOut().catch(() => {});
  signOutLocally();
}

const confirmSignOut = () =>
  CommonModal.show({
    title: 'signOut',
    description: 'are_you_sure_you_want_to_logout_now',
    confirmButtonText: 'yes',
    onPressConfirm: signOut,
    closeButtonText: 'cancel',
  });

/** Marks of the addresses that are not the live platform's; the first that fits counts. */
const environments = [
  ['dev', 'Dev'],
  ['int', 'Pre-Int'],
  ['test', 'Test'],
] as const;

/**
 * Version 2.3.0 with build 45 gives '2.3.0 (45) Pre-Int' when the base URL contains 'int', and
 * '2.3.0 (45)' when no mark fits. Missing parts are filtered out, so they leave no stray spaces or
 * brackets.
 */
function versionText() {
  const { appVersion, buildNumber } = deviceInfo;
  // The mark may stand anywhere in the address, even inside a longer word, so a new mark must not
  // occur in the live address.
  const environment = environments.find(([mark]) => envConfig.baseUrl.includes(mark))?.[1];
  return [appVersion, buildNumber && `(${buildNumber})`, environment].filter(Boolean).join(' ');
}

export function ProfileFooter() {
  const text = useText();
  const isSignedIn = useAppSelector(selectIsSignedIn);
  return (
    <>
      {isSignedIn && (
        <RowGroup>
          <ListRow icon={<Icon name="Logout" />} label={text('signOut')} onPress={confirmSignOut} />
        </RowGroup>
      )}
      <Text style={styles.version}>
        {text('version')} {versionText()}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  version: {
    color: COLORS.COLOR_FFFFFF99,
    fontFamily: FONTS.ROBOTO_REGULAR,
    fontSize: normalizeFont(15),
    textAlign: 'center',
  },
});
