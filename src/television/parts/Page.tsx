/*
 * Adds a page for the side menu to the shared `Page`.
 */
import { useId } from 'react';
import { Page, type PageProps } from '#/components/television';
import type { MenuItem } from '#/store/types';
import { useSideMenu } from './sideMenu';

export { Page, type PageProps };

export type MenuPageProps = { entry: MenuItem };

export function MenuPage(props: Omit<PageProps, 'focusId'>) {
  // The side menu and the page must get the same id, so callers can't pass a `focusId`.
  const id = useId();
  useSideMenu(id);
  return <Page focusId={id} {...props} />;
}
