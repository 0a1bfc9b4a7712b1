import type { Title } from './titles';

type Order = (one: Title, other: Title) => number;

const newestFirst: Order = (one, other) => other.year - one.year;

/** By the names that apps ask with: search and rails have different ones for the same order. */
const orders: Record<string, Order> = {
  LATEST: newestFirst,
  NEWEST: newestFirst,
  A_TO_Z: (one, other) => one.title.localeCompare(other.title),
  // The demo counts no viewers: long titles stand in for popular ones.
  POPULAR: (one, other) => other.minutes - one.minutes,
};

/** The titles in the order of that name, or as they are if it has none. */
export function inOrder(titles: Title[], name = '') {
  const order = orders[name];
  return order ? [...titles].sort(order) : titles;
}
