import { useMemo } from 'react';
import { MenuPage, type MenuPageProps } from '../parts/Page';
import { RailPage } from './RailPage';

/** The page of all tabs without an entry in `menuPages`, such as "Home" and "Movies": the rails of the platform. */
export function RailTab({ entry: { linkToPage = '', defaultTabName } }: MenuPageProps) {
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
