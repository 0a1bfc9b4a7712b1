import {
  type BottomTabNavigationOptions,
  createBottomTabNavigator,
} from '@react-navigation/bottom-tabs';
import type { ParamListBase } from '@react-navigation/native';
import { useMemo } from 'react';
import { StyleSheet, Text } from 'react-native';
import { enableScreens } from 'react-native-screens';
import { gaEvents, logGAEvent } from '#/analytics';
import {
  colors,
  FONTS,
  Icon,
  lazyPage,
  NavigationHeader,
  normalize,
  pageLayout,
  TabIcon,
  tabBarHeight,
  textSizes,
} from '#/components';
import { RADIO } from '#/constants/radio';
import { renewConfiguration } from '#/flows/start/startApp';
import { useText } from '#/localisation';
import { useAppNavigation, useRouteParams } from '#/navigation/params';
import platformFlags from '#/platform/flags';
import { HomeScreen } from '#/screens/home/HomeScreen';
import { useAfterHours } from '#/services/fetching/refresh';
import { useAppSelector } from '#/store';
import { selectMenu, tabsOf } from '#/store/selectors';
import { SettingsDrawer } from './SettingsDrawer';
import { useChosenProfile } from './useChosenProfile';
import { useViewerRights } from './useViewerRights';

// Without this, the Tab key of a browser would also reach the buttons on the pages of hidden tabs.
enableScreens();

const Tabs = createBottomTabNavigator<ParamListBase>();

const ProfileScreen = lazyPage(
  async () => (await import('#/screens/account/ProfileScreen')).ProfileScreen,
);

const RadioScreen = lazyPage(async () => (await import('#/screens/radio/RadioScreen')).RadioScreen);

const styles = StyleSheet.create({
  label: { fontFamily: FONTS.ROBOTO_MEDIUM, fontSize: textSizes.tiny },
});

const tabOverlap = 4;

const options: BottomTabNavigationOptions = {
  tabBarActiveTintColor: colors.text,
  tabBarInactiveTintColor: colors.textMuted,
  tabBarStyle: {
    minHeight: tabBarHeight,
    paddingTop: normalize(4),
    // Without this the outer tabs would stick out of the screen, and pressing one would scroll the whole page sideways.
    paddingHorizontal: tabOverlap,
    backgroundColor: colors.background,
    borderTopColor: colors.line,
  },
  tabBarLabelPosition: 'below-icon',
  // Each tab is as wide as its label, and their paddings overlap, so that seven tabs fit on a small phone.
  tabBarItemStyle: { flexBasis: 'auto', marginHorizontal: -tabOverlap },
  tabBarLabelStyle: styles.label,
  // Seven labels in very large letters would be cut off after two of them. Not on iPhones, which show a label in large
  // while a finger rests on the tab, and read out "tab, 1 of 7" only for a plain label.
  ...(!platformFlags.isIOS && {
    tabBarLabel: ({ color, children }) => (
      <Text numberOfLines={1} maxFontSizeMultiplier={1.3} style={[styles.label, { color }]}>
        {children}
      </Text>
    ),
  }),
};

export function HomeTabs() {
  const text = useText();
  useViewerRights();
  useChosenProfile();
  useAfterHours(renewConfiguration);
  const menu = useAppSelector(selectMenu);
  const items = useMemo(() => tabsOf(menu), [menu]);

  const navigation = useAppNavigation();
  const { hasDrawer = false } = useRouteParams<'HomeScreen'>();
  // A link may have set `screen` to a tab. Without clearing it, opening the drawer would return to that tab.
  const showDrawer = (isWanted: boolean) =>
    navigation.setParams({ screen: undefined, hasDrawer: isWanted });

  const onPressSettings = (press: { preventDefault: () => void }) => {
    logGAEvent(gaEvents.SETTINGS_CLICK);
    if (!platformFlags.isTab) return;
    press.preventDefault();
    showDrawer(true);
  };

  const tabs = (
    <Tabs.Navigator screenOptions={options} screenLayout={pageLayout}>
      {items.map((item) => (
        <Tabs.Screen
          key={item.id}
          name={item.id}
          component={item.defaultTabName === RADIO ? RadioScreen : HomeScreen}
          initialParams={item}
          options={{
            title: text(item.tabName),
            tabBarIcon: ({ color }) => <TabIcon item={item} color={color} />,
            headerTransparent: true,
            header: ({ navigation }) => (
              <NavigationHeader title={text(item.tabName)} navigation={navigation} />
            ),
          }}
        />
      ))}
      <Tabs.Screen
        name="Settings"
        component={ProfileScreen}
        listeners={{ tabPress: onPressSettings }}
        options={{
          title: text('settings'),
          tabBarIcon: ({ color }) => <Icon name="Settings" color={color} />,
          headerShown: false,
        }}
      />
    </Tabs.Navigator>
  );

  if (!platformFlags.isTab) return tabs;
  return (
    <SettingsDrawer
      isOpen={hasDrawer}
      onClose={() => showDrawer(false)}
      settings={<ProfileScreen />}
    >
      {tabs}
    </SettingsDrawer>
  );
}
