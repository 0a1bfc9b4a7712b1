/*
 * Keeps the stack in module variables and redraws the app when it changes. The actions only work
 * out the next stack; `dispatch` hands it to `show`, which stores it and wakes the components that
 * use `usePages`. Focus follows `pages`, while mounting follows `drawn`.
 */
import { createContext, useContext, useEffect, useSyncExternalStore } from 'react';

/* Stands in for the navigation: a stack of pages, of which the last one is seen. */

export interface Page {
  key: number;
  name: string;
  params?: object;
}

let count = 0;
const newPage = (name: string, params?: object): Page => {
  count += 1;
  return { key: count, name, params };
};

let pages = [newPage('HomeScreen')];
/** These pages and those that are just leaving the screen. */
let drawn = pages;
const watchers = new Set<() => void>();

/** Milliseconds until a page that was left has moved out of the screen. */
const ANIMATION = 500;

function draw(next: Page[]) {
  drawn = next;
  for (const watcher of watchers) watcher();
}

function show(next: Page[]) {
  // Compares keys and not objects, so a page whose params changed doesn't count as left. Going
  // back from keys 1 and 2 to 1 draws both pages at first, and only 1 after 500 ms.
  const left = pages.filter((page) => !next.some(({ key }) => key === page.key));
  pages = next;
  draw([...next, ...left]);
  // Draws the stack of that later moment and not `next`, which another navigation may have
  // replaced by then.
  if (left.length > 0) setTimeout(() => draw(pages), ANIMATION);
}

export const currentPage = () => pages.at(-1);

export const usePages = () =>
  useSyncExternalStore(
    (watcher) => {
      watchers.add(watcher);
      return () => watchers.delete(watcher);
    },
    () => drawn,
  );

export const PageContext = createContext(pages[0] as Page);

export const StackActions = {
  push: (name: string, params?: object) => [...pages, newPage(name, params)],
};

export const CommonActions = {
  // Gives every page a new key, so all old pages leave and lose their state, even one with the
  // same name.
  reset: ({ routes }: { routes: { state: { routes: Page[] } }[] }) =>
    (routes[0]?.state.routes ?? []).map(({ name, params }) => newPage(name, params)),
};

export const createNavigationContainerRef = () => ({
  isReady: () => true,
  getCurrentRoute: () => pages.at(-1),
  getRootState: () => undefined,
  dispatch: show,
});

export const useRoute = () => useContext(PageContext);

export function useNavigation() {
  const { key } = useContext(PageContext);
  return {
    isFocused: () => pages.at(-1)?.key === key,
    canGoBack: () => pages.length > 1,
    goBack: () => show(pages.slice(0, -1)),
    setParams: (changes: object) =>
      show(
        pages.map((page) =>
          page.key === key ? { ...page, params: { ...page.params, ...changes } } : page,
        ),
      ),
  };
}

export function useFocusEffect(effect: () => undefined | (() => void)) {
  const { key } = useContext(PageContext);
  // Renders the component again when the stack changes. A page that is leaving loses the focus at
  // once, so its effect is cleaned up before it is unmounted.
  usePages();
  const isFocused = currentPage()?.key === key;
  useEffect(() => (isFocused ? effect() : undefined), [isFocused, effect]);
}
