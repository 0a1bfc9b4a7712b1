import { createContext, useContext } from 'react';
import type { RailItem } from '#/services/records/railItem';
import { sharedValue } from '#/utils/sharedValue';
import { debounce } from '#/utils/timing';

/** Milliseconds for which a tile has the focus before the page shows more of it. */
const REST = 250;

/** The title that a page shows large, behind its rails: one of its highlights, or what has the focus in a rail. */
export function createSpotlight() {
  const { set, useValue } = sharedValue<RailItem | undefined>(undefined);
  const turnLater = debounce(set, REST);
  return {
    useValue,
    set(item?: RailItem) {
      turnLater.cancel();
      set(item);
    },
    /** Turns the light to a tile once the viewer has stopped there: whoever runs along a rail sees no flicker. */
    turnLater,
  };
}

const SpotlightContext = createContext(createSpotlight());

export const SpotlightProvider = SpotlightContext.Provider;
export const useSpotlight = () => useContext(SpotlightContext);
