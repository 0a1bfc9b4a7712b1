/** Returns 0, because devices don't report the time of a press in a way that can be compared with the app's clock. */
export const pressAge = () => 0;
