import { useId } from 'react';
import { Page, type PageProps } from '#/components/television';
import type { MenuItem } from '#/store/records';
import { useSideMenu } from './sideMenu';

export { Page, type PageProps };

/** What pages beside the side menu are given. They are made anew each time their entry is chosen. */
export type MenuPageProps = { entry: MenuItem };

/** A page beside the side menu. The back key leads there, and so does Left at its left edge. */
export function MenuPage(props: Omit<PageProps, 'focusId'>) {
  const id = useId();
  useSideMenu(id);
  return <Page focusId={id} {...props} />;
}
