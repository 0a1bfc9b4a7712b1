export const JUMP_SECONDS = 10;

/** So long after a press the next one still belongs to the same jump. */
const TOGETHER_MILLISECONDS = 400;

/** Turns presses in quick succession into one jump of 10 seconds each. */
export function createJump(perform: (seconds: number) => void) {
  let presses = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;

  return {
    press() {
      presses += 1;
      clearTimeout(timer);
      timer = setTimeout(() => {
        const seconds = presses * JUMP_SECONDS;
        presses = 0;
        perform(seconds);
      }, TOGETHER_MILLISECONDS);
    },
    cancel: () => clearTimeout(timer),
  };
}
