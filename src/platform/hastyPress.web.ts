/** As long as a double press takes. */
const MILLISECONDS = 400;

/** For a page that closes at a press: the second one of a hasty finger is not meant for what comes to light below. */
export function ignoreHastyPress() {
  const stop = (event: MouseEvent) => {
    // A mouse counts its clicks, a finger doesn't.
    if (event.detail < 2 && (event as PointerEvent).pointerType !== 'touch') return;
    event.stopPropagation();
    event.preventDefault();
  };
  window.addEventListener('click', stop, true);
  setTimeout(() => window.removeEventListener('click', stop, true), MILLISECONDS);
}
