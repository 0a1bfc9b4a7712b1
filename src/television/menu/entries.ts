import { useMemo } from 'react';
import { useText } from '#/localisation';
import { useAppSelector } from '#/store';
import type { MenuItem } from '#/store/records';
import { selectIsSignedIn, selectMenu, tabsOf } from '#/store/selectors';

/** What the app adds to the platform's own menu; their kinds are also those of the pages that they open. */
const ownEntries = {
  search: { id: '326', menuType: 'SEARCH', isSvgIcon: true },
  settings: { id: '327', menuType: 'SETTINGS', isSvgIcon: true },
} satisfies Record<string, MenuItem>;

/** Tabs keep their first name in every language. */
export const nameOfTab = ({ defaultTabName, tabName = '' }: MenuItem) => defaultTabName ?? tabName;

/** The platform's tabs between search and settings. Guests have no favourites. */
export function useEntries(): MenuItem[] {
  const text = useText();
  const menu = useAppSelector(selectMenu);
  const isSignedIn = useAppSelector(selectIsSignedIn);
  return useMemo(
    () => [
      { ...ownEntries.search, tabName: text('search') },
      ...tabsOf(menu).filter((item) => isSignedIn || nameOfTab(item) !== 'Favourites'),
      { ...ownEntries.settings, tabName: text('settings') },
    ],
    [menu, isSignedIn, text],
  );
}
