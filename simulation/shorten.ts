import { type Evening, relive } from './evening';

/** Leaves out all steps without which the evening still goes wrong. */
export async function shorten(evening: Evening): Promise<Evening> {
  let shortest = evening;
  for (let size = Math.ceil(evening.steps.length / 2); size > 0; size = Math.floor(size / 2)) {
    for (let from = shortest.steps.length - size; from >= 0; from -= size) {
      const steps = shortest.steps.filter((_, index) => index < from || index >= from + size);
      const shorter = await relive(steps);
      if (shorter.complaints.length > 0) shortest = shorter;
    }
  }
  return shortest;
}
