import { createContext, useContext } from 'react';
import type { RailItem } from '#/services/readers/railItem';
import { sharedValue } from '#/utils/sharedValue';
import { debounce } from '#/utils/timing';

const DEBOUNCE_MILLISECONDS = 250;

type Spotlit = {
  item?: RailItem;
  /** The name of the film is printed on the picture. */
  hasCover?: boolean;
};

/**
 * Holds the film, series or channel that a page shows in large behind its rails: a highlight, or the focused item of a
 * rail.
 */
export function createSpotlight() {
  const { set, useValue } = sharedValue<Spotlit>({});
  const turnLater = debounce(set, DEBOUNCE_MILLISECONDS);
  return {
    useValue,
    set(item?: RailItem) {
      turnLater.cancel();
      set({ item });
    },
    /** Debounced `set`, so that the large picture doesn't flicker while the viewer moves along a rail. */
    turnLater,
  };
}

const SpotlightContext = createContext(createSpotlight());

export const SpotlightProvider = SpotlightContext.Provider;
export const useSpotlight = () => useContext(SpotlightContext);
