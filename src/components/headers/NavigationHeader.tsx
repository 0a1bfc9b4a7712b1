/*
 * Draws the bar at the top of the tabs' pages: the logo, a link to the tabs, a search button and,
 * for a signed-in viewer whose current profile has an id, an avatar that opens the profiles page.
 * The bar measures itself after each layout and writes its height into one value at module level,
 * which pages read through the exported hook. Every mounted bar writes to that same value, so the
 * latest visible layout wins.
 */
import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { gaEvents, logGAEvent } from '#/analytics';
import { imageAssets } from '#/assets/images';
import { useText } from '#/localisation';
import { routeNames } from '#/navigation/routes';
import platformFlags from '#/platform/flags';
import { TabsLink } from '#/platform/tabsLink';
import { useAppSelector } from '#/store';
import { selectCurrentProfile, selectIsSignedIn } from '#/store/selectors';
import { sharedValue } from '#/utils/sharedValue';
import { Button } from '../buttons/Button';
import { IconButton } from '../buttons/IconButton';
import { Avatar } from '../pictures/Avatar';
import { touchArea } from '../theme/measures';
import { normalize } from '../theme/scaling';
import { COLORS } from '../theme/themeTokens';

/**
 * An estimate that is used until the first bar has been laid out and has reported its measured
 * height.
 */
const headerHeight = sharedValue(normalize(platformFlags.isAndroid ? 50 : 75));

/** `NavigationHeader` covers the top of the tabs' pages, so their content has to start below this height. */
export const useEffectiveHeaderHeight = headerHeight.useValue;

type NavigationHeaderProps = {
  /** The name of the tab. Only screen readers need it here, because the tab bar shows it. */
  title: string;
  navigation: Pick<NavigationProp<ParamListBase>, 'navigate'>;
};

export function NavigationHeader({ title, navigation }: NavigationHeaderProps) {
  const text = useText();
  const { top } = useSafeAreaInsets();
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const profile = useAppSelector(selectCurrentProfile);

  const openSearch = () => navigation.navigate(routeNames.SEARCH_PAGE);

  const openProfiles = () => {
    navigation.navigate(routeNames.MYPROFILES, { fromNavHeader: true });
    logGAEvent(gaEvents.MANAGE_PROFILE_INTIATE);
  };

  // The top inset is applied as padding, so the height that `onLayout` reports already contains
  // it. Content that starts below this height must not add the inset a second time.
  return (
    <View
      style={[styles.bar, { paddingTop: top }]}
      onLayout={({ nativeEvent: { layout } }) => {
        // A hidden tab reports a height of 0, so the last height that was visible stays in use.
        if (layout.height > 0) headerHeight.set(layout.height);
      }}
    >
      <LinearGradient colors={shade} locations={[0, 0.65, 1]} style={StyleSheet.absoluteFill} />
      <View accessible role="heading" aria-label={title}>
        <Image
          source={imageAssets.PROFILE_LOGO}
          contentFit="contain"
          accessibilityLabel=""
          style={styles.logo}
        />
      </View>
      <TabsLink label={text('menu')} />
      <View style={styles.actions}>
        <IconButton icon="SearchMobile" label={text('search')} onPress={openSearch} />
        {isSignedIn && !!profile?.profileId && (
          <Button
            aria-label={profile.profileName ?? text('who_is_watching')}
            onPress={openProfiles}
            activeOpacity={0.5}
            style={touchArea}
          >
            <Avatar photo={profile.profilePhoto} size={normalize(28)} />
          </Button>
        )}
      </View>
    </View>
  );
}

/** Fades out the content that scrolls behind the bar. */
const shade = [COLORS.COLOR_000000D9, COLORS.COLOR_000000CC, COLORS.COLOR_00000000] as const;

/**
 * `minHeight` counts the padding for the inset too. If `normalize` left the sizes as they are, an
 * inset of 47 and the logo of 44 would make the bar at least 91 high, whereas without an inset it
 * would still be 68.
 */
const styles = StyleSheet.create({
  bar: {
    minHeight: normalize(68),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: normalize(16),
  },
  logo: { height: normalize(44), width: normalize(44) },
  actions: { flexDirection: 'row', alignItems: 'center', gap: normalize(20) },
});
