import { MenuPage, type MenuPageProps } from '../parts/Page';
import { Rails } from './Rails';

/** The page behind a tab of the menu. */
export const HomePage = ({ entry }: MenuPageProps) => (
  <MenuPage>
    <Rails linkToPage={entry.linkToPage ?? ''} />
  </MenuPage>
);
