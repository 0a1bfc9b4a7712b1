/*
 * Builds the bottom tabs of the home page from the menu in the store. Every tab shows the same
 * `HomeScreen`, which tells the tabs apart by its initial params: the tab's own menu item and the
 * whole list of tabs.
 */
import {
  type BottomTabNavigationOptions,
  createBottomTabNavigator,
} from '@react-navigation/bottom-tabs';
import type { ParamListBase } from '@react-navigation/native';
import { useMemo } from 'react';
import { COLORS, FONTS, NavigationHeader, normalizeFont, normalizeHeight } from '#/components';
import { HomeScreen } from '#/screens/home/HomeScreen';
import { useAppSelector } from '#/store';
import type { MenuItem } from '#/store/records';
import { selectMenu } from '#/store/selectors';
import { TabIcon } from './TabIcon';

/**
 * Created once, outside the component: a new navigator on each render would remount all tabs and
 * lose their state.
 */
const Tabs = createBottomTabNavigator<ParamListBase>();

const options: BottomTabNavigationOptions = {
  tabBarActiveTintColor: COLORS.COLOR_FFFFFF,
  tabBarInactiveTintColor: COLORS.COLOR_FFFFFF99,
  tabBarStyle: {
    minHeight: normalizeHeight(62),
    paddingTop: normalizeHeight(4),
    backgroundColor: COLORS.COLOR_000000,
    borderTopColor: COLORS.COLOR_FFFFFF1A,
  },
  tabBarLabelStyle: { fontFamily: FONTS.ROBOTO_MEDIUM, fontSize: normalizeFont(13) },
};

/** The server's menu in its order; only entries placed as tabs become one. */
function tabItemsOf(menu: MenuItem[]) {
  // `filter` returns a new array, so `sort` doesn't reorder the store's menu. An entry without a
  // position counts as 0: positions 2, none and 1 become none, 1, 2. Entries with equal positions
  // keep the menu's order.
  return menu
    .filter(({ placementType }) => placementType?.includes('TAB'))
    .sort((a, b) => (a.position ?? 0) - (b.position ?? 0));
}

export function HomeTabs() {
  const menu = useAppSelector(selectMenu);
  const filterTab = useMemo(() => tabItemsOf(menu), [menu]);

  // Routes are named by the menu item's id, so the `screen` that `linkedPage` and `openAboveHome`
  // pass for a tab has to be such an id.
  return (
    <Tabs.Navigator screenOptions={options}>
      {filterTab.map((item) => (
        <Tabs.Screen
          key={item.id}
          name={item.id}
          component={HomeScreen}
          initialParams={{ ...item, filterTab }}
          options={{
            title: item.tabName,
            tabBarIcon: ({ color }) => <TabIcon item={item} color={color} />,
            header: ({ navigation }) => <NavigationHeader showHeader navigation={navigation} />,
          }}
        />
      ))}
    </Tabs.Navigator>
  );
}
