import { LENGTH, type Part, partAfter } from './programme';

/* What a viewer remembers of a film or a series. */

/** Where a title goes on. "nowhere": it isn't offered under "Continue Watching", and starts from its beginning. */
export type Place = { part: Part; position: number } | 'nowhere';

/** What a viewer remembers of a title. Several entries mean that each of them is right. */
export interface Memory {
  places: Place[];
  /** The positions in each film and episode by its id. `LENGTH` means that it was seen to the end. */
  positions: Record<string, number[]>;
  /** Nobody can know. */
  isUncertain?: boolean;
}

/** The end of a film or an episode, in which both it and what follows may be offered. */
export const END = { from: LENGTH * 0.91, to: LENGTH * 0.98 };

export const fresh: Memory = { places: ['nowhere'], positions: {} };

export const either = (one: Memory, other: Memory): Memory => ({
  places: [...one.places, ...other.places],
  positions: Object.fromEntries(
    Object.keys({ ...one.positions, ...other.positions }).map((id) => [
      id,
      [...new Set([...(one.positions[id] ?? [0]), ...(other.positions[id] ?? [0])])],
    ]),
  ),
});

/** Who has seen an episode to the end and plays it again, begins at its start. */
export function startsOf(position: number) {
  if (position >= END.to) return [0];
  return position >= END.from ? [0, position] : [position];
}

export const clockTime = (seconds: number) =>
  `${Math.floor(seconds / 60)}:${String(Math.floor(seconds % 60)).padStart(2, '0')}`;

export const describe = (place: Place) =>
  place === 'nowhere' ? 'from its beginning' : `${place.part.name} at ${clockTime(place.position)}`;

export const describeAll = (places: Place[]) => [...new Set(places.map(describe))].join(' or ');

/** The memory of somebody who has watched `part` up to `position`. */
export function after(before: Memory, part: Part, position: number): Memory {
  const positions = { ...before.positions, [part.id]: [position] };
  const places: Place[] = position < END.to ? [{ part, position }] : [];
  if (position < END.from) return { places, positions };
  const next = partAfter(part);
  if (next) {
    const known = positions[next.id] ?? [0];
    places.push(...known.flatMap(startsOf).map((one) => ({ part: next, position: one })));
  } else if (part.title === 'the daily show') {
    // There is a new episode tomorrow.
    places.push({ part, position: 0 }, { part, position });
  } else if (places.length > 0) {
    // Nobody can know whether the series has already left the history, and all its positions with it.
    return either({ places, positions }, fresh);
  } else {
    return { places: ['nowhere'], positions: {} };
  }
  return { places, positions };
}
