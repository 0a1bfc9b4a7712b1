/**
 * Calls `run` at most once per `milliseconds`, at the end of that time and with the latest arguments. `cancel` drops
 * a pending call.
 */
export function throttle<Details extends unknown[]>(
  run: (...details: Details) => void,
  milliseconds: number,
) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let newest: Details;

  function throttled(...details: Details) {
    newest = details;
    timer ??= setTimeout(() => {
      timer = undefined;
      run(...newest);
    }, milliseconds);
  }
  throttled.cancel = () => {
    clearTimeout(timer);
    timer = undefined;
  };
  return throttled;
}

export function debounce<Details extends unknown[]>(
  run: (...details: Details) => void,
  milliseconds: number,
) {
  let timer: ReturnType<typeof setTimeout> | undefined;

  function debounced(...details: Details) {
    clearTimeout(timer);
    timer = setTimeout(run, milliseconds, ...details);
  }
  debounced.cancel = () => clearTimeout(timer);
  return debounced;
}

/** Adds a timeout to a promise: resolves with undefined if it takes longer than `milliseconds`. */
export function within<Value>(milliseconds: number, promise: Promise<Value>) {
  return new Promise<Value | undefined>((resolve, reject) => {
    const timer = setTimeout(resolve, milliseconds);
    promise.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
