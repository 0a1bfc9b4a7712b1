/*
 * Menu of the account pages. Its rows push other pages by name, and the sign-in state decides only
 * where "Account Details" leads.
 */
import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { StyleSheet } from 'react-native';
import { ListRow, normalize, quietFace, RoundButton, RowGroup, ScrollPage } from '#/components';
import { useText } from '#/localisation';
import { routeNames } from '#/navigation/routes';
import { useAppSelector } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';

/**
 * Accepts any string as a page without params, so the compiler can't catch a misspelt name.
 * `BillingHistory` and `DeviceManagement` must match the names in `phonePages`.
 */
type Routes = Record<string, undefined>;

export function MyAccount() {
  const text = useText();
  const { navigate } = useNavigation<NativeStackNavigationProp<Routes>>();
  const isSignedIn = useAppSelector(selectIsSignedIn);
  // A viewer who isn't signed in is sent to sign in instead of to the details.
  const details = isSignedIn ? routeNames.ACCOUNT_DETAIL : routeNames.SIGN_IN_COMPONENT;

  return (
    <ScrollPage title="My Account" contentStyle={styles.page}>
      <RowGroup>
        <ListRow label="Account Details" onPress={() => navigate(details)} />
        <ListRow label="Billing History" onPress={() => navigate('BillingHistory')} />
        <ListRow label="Device Management" onPress={() => navigate('DeviceManagement')} />
      </RowGroup>
      <RoundButton text={text('logout')} isBordered colors={quietFace} style={styles.logout} />
    </ScrollPage>
  );
}

/**
 * `space-between` puts spare height between the rows and the button, and `gap` keeps them apart
 * when there is none.
 */
const styles = StyleSheet.create({
  page: { justifyContent: 'space-between', gap: normalize(24) },
  logout: { marginHorizontal: normalize(16) },
});
