/** Measures for how many seconds a player has played and buffered. */
export function createWatchCounter() {
  let playingSince: number | undefined;
  let played = 0;
  /** Set from the start, because loading the stream counts as waiting. */
  let waitingSince: number | undefined = Date.now();
  let waited = 0;
  let lastRate = 0;

  const since = (start?: number) => (start === undefined ? 0 : Date.now() - start);

  function start() {
    playingSince ??= Date.now();
  }
  function goOn() {
    if (lastRate === 1) start();
  }
  function stop() {
    played += since(playingSince);
    playingSince = undefined;
  }

  return {
    stop,
    rateChanged(rate: number) {
      lastRate = rate;
      if (rate === 1) start();
      if (rate === 0) stop();
    },
    goOn,
    bufferChanged(isBuffering: boolean) {
      if (isBuffering) {
        waitingSince ??= Date.now();
        stop();
      } else {
        waited += since(waitingSince);
        waitingSince = undefined;
        goOn();
      }
    },
    played: () => (played + since(playingSince)) / 1000,
    /** Seconds of the current wait alone; `waited` returns the total. */
    waiting: () => since(waitingSince) / 1000,
    waited: () => (waited + since(waitingSince)) / 1000,
  };
}
