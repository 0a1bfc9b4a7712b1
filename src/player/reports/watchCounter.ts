/** Measures how long a player has played and how long it has buffered. All results are in seconds. */
export function createWatchCounter() {
  let playingSince: number | undefined;
  let played = 0;
  /** Set from the start, because a player first has to load its stream. */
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
    /** Starts counting at normal speed and stops when the picture stands still. Other speeds change nothing. */
    rateChanged(rate: number) {
      lastRate = rate;
      if (rate === 1) start();
      if (rate === 0) stop();
    },
    /** The app is in the foreground again. */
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
    /** The current wait alone; `waited` returns the total. */
    waiting: () => since(waitingSince) / 1000,
    waited: () => (waited + since(waitingSince)) / 1000,
  };
}
