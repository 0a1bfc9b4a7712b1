import { useMemo } from 'react';
import { MenuPage, type MenuPageProps } from '../parts/Page';
import { RailPage } from './RailPage';

/** The page of rails that a tab of the side menu opens. */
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
