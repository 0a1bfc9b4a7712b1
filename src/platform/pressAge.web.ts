/** How many milliseconds ago the press was made that is being handled: it waits while the page is busy. */
export const pressAge = () => (window.event ? performance.now() - window.event.timeStamp : 0);
