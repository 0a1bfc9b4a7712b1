import type { Title } from './titles';

type Order = (one: Title, other: Title) => number;

const newestFirst: Order = (one, other) => other.year - one.year;

/** The keys are the names that requests use: "LATEST" in the search and "NEWEST" in rails are the same order. */
const orders: Record<string, Order> = {
  LATEST: newestFirst,
  NEWEST: newestFirst,
  A_TO_Z: (one, other) => one.title.localeCompare(other.title),
  // The demo doesn't count views, so it sorts by length.
  POPULAR: (one, other) => other.minutes - one.minutes,
};

/** Sorts the titles. An unknown `name` leaves their order as it is. */
export function inOrder(titles: Title[], name = '') {
  const order = orders[name];
  return order ? [...titles].sort(order) : titles;
}
