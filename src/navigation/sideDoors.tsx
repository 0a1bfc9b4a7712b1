import type { ComponentType } from 'react';
import type { SideDoorLink } from '#/store/types';
import { useRouteParams } from './params';

/**
 * Groups of pages that no other page links to: the address "/classic/Login" opens the page "Login" of
 * `sideDoors.classic`. Add a group before the app is first rendered, because the splash page reads the address.
 */
export const sideDoors: Record<string, ComponentType> = {};

/** The type and id at the end of an address are optional: "/classic/Player/series/dark-tides". */
export function readSideDoor(path: string): SideDoorLink | null {
  for (const door of Object.keys(sideDoors)) {
    const [, page, contentType, contentId] =
      new RegExp(`/${door}/(\\w+)(?:/(\\w+)/([^/]+))?/?$`).exec(path) ?? [];
    if (page) return { door, page, ...(contentId && { contentType, contentId }) };
  }
  return null;
}

export const sideDoorAddress = ({ door, page, contentType, contentId }: SideDoorLink) =>
  [door, page, contentType, contentId].filter(Boolean).join('/');

export function SideDoor() {
  const { door = '' } = useRouteParams<'SideDoor'>();
  const Pages = sideDoors[door];
  return Pages ? <Pages /> : null;
}
