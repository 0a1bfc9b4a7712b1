import type { CardRail } from '#/components';
import { openPage } from '#/navigation/navigationRef';
import { routeNames } from '#/navigation/routes';
import type { RailItem } from '#/services/records/railItem';

/** The items that the opener shows of the rail: the grid begins with them. They are too much for parameters. */
let shownItems: RailItem[] = [];

export const getShownItems = () => shownItems;

/** Opens the grid of everything in a rail. A rail without an id has no more than these items. */
export function openSeeAll({ contentEditorial: _, ...rail }: CardRail, items: RailItem[]) {
  shownItems = items;
  openPage(routeNames.MORE_ITEMS_SECTION, rail);
}
