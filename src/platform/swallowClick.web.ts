/**
 * Suppresses the click event that browsers send at the end of a drag, which would press the element under the mouse.
 * Call this when the mouse button is released.
 */
export function swallowClick() {
  const swallow = (event: Event) => {
    event.preventDefault();
    event.stopPropagation();
  };
  addEventListener('click', swallow, { capture: true, once: true });
  setTimeout(() => removeEventListener('click', swallow, { capture: true }));
}
