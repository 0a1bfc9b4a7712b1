import { useMemo } from 'react';
import { MenuPage, type MenuPageProps } from '../parts/Page';
import { RailPage } from './RailPage';

/** Shown for all tabs of the side menu that have no page of their own, not only for "Home". */
export function HomeScreen({ entry: { linkToPage = '', defaultTabName } }: MenuPageProps) {
  const opener = useMemo(
    () => ({ fromScreen: defaultTabName, categoryId: linkToPage }),
    [defaultTabName, linkToPage],
  );
  return (
    <MenuPage>
      <RailPage linkToPage={linkToPage} opener={opener} />
    </MenuPage>
  );
}
