/** How many milliseconds ago the press was made that is being handled. Devices don't tell by the app's own clock. */
export const pressAge = () => 0;
