import { useId } from 'react';
import { Page, type PageProps } from '#/components/television';
import type { MenuItem } from '#/store/records';
import { useSideMenu } from './sideMenu';

export { Page, type PageProps };

/** Props of the pages that the side menu opens. Each time an entry is chosen, its page is mounted again. */
export type MenuPageProps = { entry: MenuItem };

/** A page beside the side menu. The back key opens the menu, and so does Left at the page's left edge. */
export function MenuPage(props: Omit<PageProps, 'focusId'>) {
  const id = useId();
  useSideMenu(id);
  return <Page focusId={id} {...props} />;
}
