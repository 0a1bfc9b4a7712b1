import { createContext, useContext, useEffect, useState } from 'react';

/** The open dialogs and other layers over the page, in the order in which they opened. */
const layers: object[] = [];

/** The dialog or other layer that contains a component. Undefined for components on the page itself. */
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

/**
 * The returned function tells whether the component is in the top layer. A boolean would become outdated, because
 * opening a layer doesn't re-render the component.
 */
export function useIsOnTop() {
  const own = useContext(LayerContext);
  return () => layers.at(-1) === own;
}
