import type { ComponentType } from 'react';
import type { SideDoorLink } from '#/store/records';
import { useRouteParams } from './params';

/**
 * Pages that no other page leads to, by the word that their addresses begin with: "/classic/Login" opens the page
 * "Login" of what stands here as `classic`. Whatever brings such pages along enters them before the app is drawn.
 */
export const sideDoors: Record<string, ComponentType> = {};

/** An address names a page, and at most a title: "/classic/Player/series/dark-tides". */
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
