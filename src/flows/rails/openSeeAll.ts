import type { CardRail } from '#/components';
import { openPage } from '#/navigation/navigationRef';
import { routeNames } from '#/navigation/routes';
import type { RailItem } from '#/services/readers/railItem';

/** Items that the rail has already loaded. The grid shows them until its own request has finished. */
let shownItems: RailItem[] = [];

export const getShownItems = () => shownItems;

/** Opens a grid with all items of a rail. A rail without an id has no further items besides `items`. */
export function openSeeAll({ contentEditorial: _, ...rail }: CardRail, items: RailItem[]) {
  shownItems = items;
  openPage(routeNames.MORE_ITEMS_SECTION, rail);
}
