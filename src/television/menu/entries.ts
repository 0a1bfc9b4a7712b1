import { useMemo } from 'react';
import { useAppSelector } from '#/store';
import type { MenuItem } from '#/store/records';
import { selectIsSignedIn, selectMenu, tabsOf } from '#/store/selectors';

/** Entries that the app adds to the platform's menu. `menuPageOf` finds their pages by `menuType`. */
const ownEntries = {
  search: { id: '326', tabName: 'search', menuType: 'SEARCH', isSvgIcon: true },
  settings: { id: '327', tabName: 'settings', menuType: 'SETTINGS', isSvgIcon: true },
} satisfies Record<string, MenuItem>;

/**
 * Returns the entries of the side menu: search, the platform's tabs and settings. Guests have no favourites, so they
 * don't get that tab.
 */
export function useEntries(): MenuItem[] {
  const menu = useAppSelector(selectMenu);
  const isSignedIn = useAppSelector(selectIsSignedIn);
  return useMemo(
    () => [
      ownEntries.search,
      ...tabsOf(menu).filter((item) => isSignedIn || item.defaultTabName !== 'Favourites'),
      ownEntries.settings,
    ],
    [menu, isSignedIn],
  );
}
