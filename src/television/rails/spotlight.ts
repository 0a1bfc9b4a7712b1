import { createContext, useContext, useEffect, useState } from 'react';
import { sharedValue } from '#/components';
import type { RailItem } from '#/services/pages';
import { debounce } from '#/utils/timing';

/** Milliseconds for which a tile has the focus before the page shows more of it. */
const REST = 250;

/** The title that a page shows large, behind its rails: one of its highlights, or what has the focus in a rail. */
export const createSpotlight = () => sharedValue<RailItem | undefined>(undefined);

export type Spotlight = ReturnType<typeof createSpotlight>;

const SpotlightContext = createContext(createSpotlight());

export const SpotlightProvider = SpotlightContext.Provider;
export const useSpotlight = () => useContext(SpotlightContext);

/** Turns the light to a tile once the viewer has stopped there: whoever runs along a rail sees no flicker. */
export function useLateSpotlight() {
  const spotlight = useSpotlight();
  const [turnLater] = useState(() => debounce(spotlight.set, REST));
  useEffect(() => turnLater.cancel, [turnLater]);
  return turnLater;
}
