/** Always 0, because the timestamp of a native press can't be compared with `Date.now()`. */
export const pressAge = () => 0;
