/** Always 0: in native apps the time of a press comes from another clock than `Date.now()`. */
export const pressAge = () => 0;
