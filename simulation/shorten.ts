/*
 * Cuts a failing evening down by living it again with fewer steps. Each attempt that still has
 * complaints becomes the base of the next one, whether or not they are the complaints of the given
 * evening.
 */
import { type Evening, relive } from './evening';

/** Leaves out all steps and failed requests without which the evening still goes wrong. */
export async function shorten(evening: Evening): Promise<Evening> {
  // Stays the given evening if no attempt goes wrong.
  let shortest = evening;
  const attempt = async (steps: string[]) => {
    const shorter = await relive(steps);
    if (shorter.complaints.length > 0) shortest = shorter;
  };
  // Large blocks go first, because one attempt can then spare many. Ten steps are tried in blocks
  // of 5, 2 and 1. Rounding up at the start lets even an evening of one step be tried without it.
  for (let size = Math.ceil(evening.steps.length / 2); size > 0; size = Math.floor(size / 2)) {
    // Going from the end to the front, a block that was left out doesn't move the steps that are
    // still to be tried. With seven steps and blocks of two, `from` is 5, 3 and 1, and the first
    // step has to wait for a smaller size.
    for (let from = shortest.steps.length - size; from >= 0; from -= size) {
      await attempt(shortest.steps.filter((_, index) => index < from || index >= from + size));
    }
  }
  // The loop keeps to the steps as they were when it began, even if `shortest` is replaced on the
  // way. Steps with the same text lose their failures together, since `map` compares texts.
  for (const step of shortest.steps) {
    if (!step.endsWith(']')) continue;
    // `phone: presses Back [all report: 503]` becomes `phone: presses Back`.
    const alone = step.replace(/ \[.*/, '');
    await attempt(shortest.steps.map((one) => (one === step ? alone : one)));
  }
  return shortest;
}
