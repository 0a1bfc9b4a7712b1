import { keyOf, type RailItem } from '#/services/readers/railItem';
import { distinctBy } from '#/utils/distinct';

/**
 * Leaves out items that open the same as another one. A search on televisions may find all episodes of a series without
 * their names and numbers, so that they also look the same.
 */
export const distinct = (items: RailItem[]) => distinctBy(items, keyOf);
