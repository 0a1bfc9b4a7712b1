import { createContext, useContext, useEffect, useState } from 'react';

/** The layers over the page, such as questions, in the order in which they opened. */
const layers: object[] = [];

/** The layer that a component lies in; none on the page itself. */
export const LayerContext = createContext<object | undefined>(undefined);

/** For a layer: what lies in it gets `LayerContext` with this value. */
export function useLayer(isOpen: boolean) {
  const [layer] = useState({});
  useEffect(() => {
    if (!isOpen) return;
    layers.push(layer);
    return () => void layers.splice(layers.indexOf(layer), 1);
  }, [isOpen, layer]);
  return layer;
}

/** Tells whether nothing lies over the component. */
export function useIsOnTop() {
  const own = useContext(LayerContext);
  return () => layers.at(-1) === own;
}
