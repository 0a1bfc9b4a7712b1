import type { CardRail } from '#/components';
import { openPage } from '#/navigation/navigationRef';
import { routeNames } from '#/navigation/routes';
import type { RailItem } from '#/services/records/railItem';

/**
 * Items that the rail has loaded already: the grid shows them first. There can be hundreds, too many for route
 * parameters.
 */
let shownItems: RailItem[] = [];

export const getShownItems = () => shownItems;

/** Opens a grid with all items of a rail. Without an id, the rail has no items besides `items`. */
export function openSeeAll({ contentEditorial: _, ...rail }: CardRail, items: RailItem[]) {
  shownItems = items;
  openPage(routeNames.MORE_ITEMS_SECTION, rail);
}
