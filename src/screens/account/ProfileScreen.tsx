/*
 * Builds the settings page from the profile header, a menu and the footer rows. The menu comes
 * from `profileMenuItems`: each item says how guests are treated and whether it is for the owner,
 * and the sign-in state and current profile from the store decide which items appear and what a
 * press does. Items that guests see but cannot open lead to sign-in, with the wanted route passed
 * along.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { gaEvents, logGAEvent } from '#/analytics';
import { GradientWrapper, Icon, ListRow, normalize, RowGroup } from '#/components';
import { FadeIn } from '#/components/surfaces/FadeIn';
import { signInFor } from '#/flows/signInFor';
import { useCurrentPacks } from '#/flows/subscription';
import { useText } from '#/localisation';
import { useAppNavigation } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { useAppSelector } from '#/store';
import { selectCurrentProfile, selectIsSignedIn } from '#/store/selectors';
import { FooterLinks } from './FooterLinks';
import { ProfileHeader } from './ProfileHeader';
import { profileMenuItems } from './profileMenuItems';
import { SignOutRow } from './SignOutRow';
import { VersionLine } from './VersionLine';

/** The settings page: a tab on phones, a drawer on tablets. */
export function ProfileScreen() {
  const text = useText();
  const { top, bottom } = useSafeAreaInsets();
  const navigation = useAppNavigation();
  const isSignedIn = useAppSelector(selectIsSignedIn);
  // `undefined` without a current profile, which hides the owner's rows just as `false` does.
  const isOwner = useAppSelector(selectCurrentProfile)?.isDefaultProfile;

  // The result is not used here; the hook is called for its own work.
  useCurrentPacks();

  const open = ({ route, forGuests }: (typeof profileMenuItems)[number]) => {
    // Comes before the sign-in check, so the press is counted whether or not the page opens at
    // once.
    if (route === routeNames.ACCOUNT_DETAIL) logGAEvent(gaEvents.ACCOUNT_DETAILS_CLICK);
    if (isSignedIn || forGuests === 'page') navigation.navigate(route);
    else signInFor({ page: { name: route } }, 'Settings');
  };

  // Two independent tests, and a row has to pass both. A row with `forGuests` 'hidden' and
  // `forOwner` set needs a signed-in viewer on the default profile; a row with neither is shown to
  // everyone.
  const rows = profileMenuItems.filter(
    ({ forGuests, forOwner }) => (isSignedIn || forGuests !== 'hidden') && (isOwner || !forOwner),
  );

  // The insets pad the scrolled content, not the scroll view, so rows can pass under the system
  // bars while the first and last still come to rest clear of them.
  return (
    <GradientWrapper>
      <ScrollView
        contentContainerStyle={{
          paddingTop: top + normalize(20),
          paddingBottom: bottom + normalize(24),
        }}
      >
        <FadeIn from={normalize(20)} style={styles.content}>
          <ProfileHeader />
          <RowGroup>
            {rows.map((row) => (
              <ListRow
                key={row.name}
                icon={<Icon name={row.icon} />}
                label={text(row.name)}
                onPress={() => open(row)}
              />
            ))}
          </RowGroup>
          <SignOutRow />
          {/* `FooterLinks` loads late. Above the other rows, it would push them down. */}
          <FooterLinks />
          <VersionLine />
        </FadeIn>
      </ScrollView>
    </GradientWrapper>
  );
}

const styles = StyleSheet.create({ content: { gap: normalize(24) } });
