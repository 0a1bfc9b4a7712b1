import { createContext, useContext, useEffect, useState } from 'react';

/** The open dialogs and other layers over the page, in the order in which they opened. */
const layers: object[] = [];

/** Undefined for components on the page itself. */
export const LayerContext = createContext<object | undefined>(undefined);

/** Registers a dialog or another layer while `isOpen` is true. Returns the value of `LayerContext` for its children. */
export function useLayer(isOpen: boolean) {
  const [layer] = useState({});
  useEffect(() => {
    if (!isOpen) return;
    layers.push(layer);
    return () => void layers.splice(layers.indexOf(layer), 1);
  }, [isOpen, layer]);
  return layer;
}

/** Returns a function rather than a boolean, because opening a layer doesn't re-render the component. */
export function useIsOnTop() {
  const own = useContext(LayerContext);
  return () => layers.at(-1) === own;
}
