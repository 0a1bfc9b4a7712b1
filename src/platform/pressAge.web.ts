/**
 * Returns how many milliseconds ago the press that is being handled was made. Presses are queued while the page is
 * busy.
 */
export const pressAge = () => (window.event ? performance.now() - window.event.timeStamp : 0);
