/*
 * Builds the entries of the television menu from the store: search comes first, then the backend's
 * tabs in their own order, then settings. Guests don't get the tab whose `defaultTabName` is
 * 'Favourites'.
 */
import { useMemo } from 'react';
import { useAppSelector } from '#/store';
import { selectIsSignedIn, selectMenu, tabsOf } from '#/store/selectors';
import type { MenuItem } from '#/store/types';

/** The backend's menu lacks these entries. `menuPageOf` finds their pages by `menuType`. */
const ownEntries = {
  search: { id: '326', tabName: 'search', menuType: 'SEARCH', isSvgIcon: true },
  settings: { id: '327', tabName: 'settings', menuType: 'SETTINGS', isSvgIcon: true },
} satisfies Record<string, MenuItem>;

export function useEntries(): MenuItem[] {
  const menu = useAppSelector(selectMenu);
  const isSignedIn = useAppSelector(selectIsSignedIn);
  // The array stays the same object until the menu or the sign-in state changes.
  return useMemo(
    () => [
      ownEntries.search,
      ...tabsOf(menu).filter((item) => isSignedIn || item.defaultTabName !== 'Favourites'),
      ownEntries.settings,
    ],
    [menu, isSignedIn],
  );
}
