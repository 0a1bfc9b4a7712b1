import type { Device, ProfileName } from './device';
import {
  after,
  clockTime,
  describe,
  describeAll,
  END,
  either,
  fresh,
  type Memory,
  type Place,
  startsOf,
} from './memory';
import {
  LENGTH,
  type Part,
  partAfter,
  publishedParts,
  type TitleName,
  titleNames,
} from './programme';
import { currentTime } from './time';

/*
 * Knows what viewers expect, and nothing of the app. Where two answers can be defended, it accepts both.
 */

/** Playing without an interruption that matters. */
interface Stretch {
  part: Part;
  profile: ProfileName;
  /** Seconds. */
  watched: number;
  position: number;
  seenAt: number;
  /** Seconds after which the stretch may count, and after which it must. */
  mayCount: number;
  mustCount: number;
  before: Memory;
  /** Jumps in quick succession add up, and the picture only follows after the last one. */
  aim?: { position: number; at: number };
  /** Where the viewer was before a jump. */
  jumped?: { from: number; at: number };
}

/** Positions are saved every ten seconds, and one of them may be refused. */
const BEHIND = { good: 13, bad: 25 };
const AHEAD = 4;
/** Stands for a position that may have been lost, so that every answer is right. */
const UNKNOWN = Number.NaN;

/** A device that made no progress for so long may be outdated. Milliseconds. */
const STANDSTILL = 10_000;

/** The viewer has chosen what plays. Players don't save the first seconds. */
const chosen = { mayCount: 0, mustCount: 15 };
/** An outdated device plays on. */
const woken = { mayCount: 10, mustCount: 35 };
/** The device couldn't learn where to begin, so the viewer hasn't chosen this place. */
const astray = { mayCount: 120, mustCount: 215 };
/** The device couldn't learn whether its place is the newest. */
const unsure = { mayCount: 0, mustCount: 215 };

/** Pages offer the first episode of the season that they show. */
const isFirst = ({ title, name }: Part) => title === 'the film' || /(E|day )1$/.test(name);

export function createJudge() {
  const memories = new Map<string, Memory>();
  const stretches = new Map<Device, Stretch>();
  /** Where and when a profile watched a title last. */
  const newest = new Map<string, { device: Device; seenAt: number }>();
  /** The same, but also for who has only looked in. */
  const visits: typeof newest = new Map();
  /** What the viewer has just chosen on a device. */
  const wishes = new Map<
    Device,
    {
      wish: TitleName | Part;
      at: number;
      /** The player in which it was chosen was outdated. */
      wasOutdated: boolean;
      /** Also right until it plays, because the viewer may leave before. */
      places: Place[];
    }
  >();
  const complaints: string[] = [];
  /** When a picture moved last on each device. */
  const activity = new Map<Device, number>();

  const hadTrouble = ({ network }: Device, since = currentTime()) =>
    !network.isOnline || network.troubledAt > since - 90_000;

  function isNear(found: number, expected: number) {
    if (Number.isNaN(expected)) return true;
    const isBad = [...activity.keys()].some(
      ({ network }) => network.troubledAt > 0 || network.wasSlow,
    );
    return found >= expected - BEHIND[isBad ? 'bad' : 'good'] && found <= expected + AHEAD;
  }

  const keyOf = (profile: ProfileName, title: TitleName) => `${profile} ${title}`;
  const memoryOf = (profile: ProfileName, title: TitleName) =>
    memories.get(keyOf(profile, title)) ?? fresh;
  const isUncertain = ({ profile }: Device, title: TitleName) =>
    !!memoryOf(profile, title).isUncertain ||
    [...activity.keys()].some(({ network }) => network.hasRefusedReport);

  function remember(stretch: Stretch, device: Device) {
    const { profile, part, position, watched, before, mayCount, mustCount, aim } = stretch;
    let now = after(before, part, position);
    if (aim && currentTime() - aim.at < 2000) {
      now = either(now, after(before, part, aim.position));
    }
    now.places.push(...(wishes.get(device)?.places ?? []));
    // The title has left the history. If the viewer jumps back now, its other episodes look new.
    if (now.places.includes('nowhere')) stretch.before = either(before, fresh);
    const known = before.positions[part.id] ?? [0];
    const wasSeen = known.some((one) => one >= END.from);
    // Who only looks into a seen episode has still seen it.
    if (wasSeen && watched < woken.mayCount) {
      const isCertain = !stretch.jumped && known.every((one) => one >= END.to);
      now.positions = isCertain ? before.positions : either(before, now).positions;
    }
    // If another device is used before this one is online again, only the place in the series counts.
    if (hadTrouble(device)) now.positions = { ...now.positions, [part.id]: [position, UNKNOWN] };
    const least = wasSeen ? Math.max(mustCount, woken.mustCount) : mustCount;
    if (watched >= least) memories.set(keyOf(profile, part.title), now);
    else if (watched >= mayCount) {
      // Only some of the reports may count.
      if (mustCount === unsure.mustCount) now.places.push({ part, position: UNKNOWN });
      memories.set(keyOf(profile, part.title), either(before, now));
    }
  }

  /** Whether the profile has gone on with another device. */
  function isOutdated(device: Device, { profile, part, seenAt }: Stretch, uses = newest) {
    const last = uses.get(keyOf(profile, part.title));
    return !!last && last.device !== device && last.seenAt > seenAt;
  }

  /** What a device plays or chooses after a standstill only counts after a while, if another one was used meanwhile. */
  function doubt(device: Device, stretch: Stretch) {
    const stoodStill = currentTime() - stretch.seenAt > STANDSTILL;
    if (!stoodStill || !isOutdated(device, stretch, visits)) return;
    const mayCount = isOutdated(device, stretch) ? woken.mayCount : 0;
    const mustCount = Math.max(woken.mustCount, stretch.mustCount);
    const before = memoryOf(stretch.profile, stretch.part.title);
    Object.assign(stretch, { mayCount, mustCount, watched: 0, before });
  }

  /** Whether the service may not know what was watched on other devices. */
  const isServiceBehind = (device: Device) =>
    [...activity].some(([other, seenAt]) => other !== device && hadTrouble(other, seenAt));

  /** The places at which the viewer expects `part` to begin. */
  function expectedStart(device: Device, part: Part, last?: Stretch): Place[] {
    const memory = memoryOf(device.profile, part.title);
    const wish = wishes.get(device)?.wish;
    if (wish === part.title) return memory.places;
    if (!wish && last?.part === part) {
      return [last.position, last.aim?.position ?? last.position].map((position) => ({
        part,
        position,
      }));
    }
    const known = memory.positions[part.id] ?? [0];
    return known.flatMap(startsOf).map((position) => ({ part, position }));
  }

  /** Several jumps within some seconds are reported as one. */
  const jumpIn = ({ jumped, position }: Stretch) =>
    jumped && currentTime() - jumped.at < STANDSTILL
      ? jumped
      : { from: position, at: currentTime() };

  const isAt = (place: Place, part: Part, position: number) =>
    place === 'nowhere'
      ? isFirst(part) && position <= AHEAD
      : part === place.part && isNear(position, place.position);

  const complain = ({ name, profile }: Device, expected: string) =>
    complaints.push(`On the ${name}, ${profile} expects ${expected}`);

  return {
    complaints,
    wishes(device: Device, wish: TitleName | Part) {
      // What played before is over, unless the viewer has chosen an episode in the player.
      if (!device.player) stretches.delete(device);
      wishes.delete(device);
      const last = stretches.get(device);
      const wasOutdated = !!last && isOutdated(device, last);
      const places = typeof wish === 'string' ? [] : expectedStart(device, wish);
      wishes.set(device, { wish, at: currentTime(), wasOutdated, places });
      if (typeof wish === 'string') return;
      visits.set(keyOf(device.profile, wish.title), { device, seenAt: currentTime() });
      const known = memoryOf(device.profile, wish.title);
      memories.set(keyOf(device.profile, wish.title), {
        ...known,
        places: [...known.places, ...places],
      });
    },
    /** The viewer has pressed "Next Episode". */
    wishesNext(device: Device) {
      const next = stretches.get(device) && partAfter((stretches.get(device) as Stretch).part);
      if (next && device.player?.metaData.contentId !== next.id) this.wishes(device, next);
    },
    begins(device: Device, part: Part, position: number) {
      const last = stretches.get(device);
      const wish = wishes.get(device);
      const expected = expectedStart(device, part, last);
      const isRight = expected.some((place) => isAt(place, part, position));
      const isLost = hadTrouble(device);
      const isBehind = isServiceBehind(device);
      // A device that slept while it loaded can't know what was watched since.
      const visit = visits.get(keyOf(device.profile, part.title));
      const hasSlept = !!wish && !!visit && visit.device !== device && visit.seenAt > wish.at;
      const isRetry = !wish && last?.part === part;
      wishes.delete(device);
      if (
        !isRight &&
        !isUncertain(device, part.title) &&
        (isRetry || !(hasSlept || isLost || isBehind))
      ) {
        complain(device, `${describeAll(expected)}, but it plays ${describe({ part, position })}`);
      }
      // A retry goes on with what was playing.
      if (isRetry && isRight) return;
      const isNew = wish ? !wish.wasOutdated : !last || !isOutdated(device, last);
      const isSlow = device.network.delay > 0;
      const kind = () => {
        if (isLost && !isRight && !isBehind) return astray;
        if (isLost || isBehind || isSlow) return unsure;
        return isRight && isNew ? chosen : woken;
      };
      const stretch = {
        part,
        profile: device.profile,
        watched: 0,
        position,
        seenAt: currentTime(),
        ...kind(),
        before: memoryOf(device.profile, part.title),
      };
      stretches.set(device, stretch);
      remember(stretch, device);
    },
    sees(device: Device, part: Part, position: number) {
      const stretch = stretches.get(device);
      if (!stretch) return;
      doubt(device, stretch);
      stretch.watched += 1;
      stretch.position = position;
      stretch.seenAt = currentTime();
      const use = { device, seenAt: currentTime() };
      visits.set(keyOf(stretch.profile, part.title), use);
      if (stretch.watched >= woken.mayCount) newest.set(keyOf(stretch.profile, part.title), use);
      activity.set(device, currentTime());
      remember(stretch, device);
    },
    /** An outdated device that stands still may jump as it likes. At most, this begins a title anew that was over. */
    jumps(device: Device, position: number) {
      const stretch = stretches.get(device);
      if (!stretch) return;
      if (isOutdated(device, stretch)) {
        const { part, profile } = stretch;
        const memory = memoryOf(profile, part.title);
        if (!memory.places.includes('nowhere')) return;
        memories.set(keyOf(profile, part.title), either(memory, after(memory, part, position)));
        return;
      }
      doubt(device, stretch);
      Object.assign(stretch, { mayCount: 0, position, jumped: jumpIn(stretch), aim: undefined });
      remember(stretch, device);
    },
    jumpsAhead(device: Device, seconds: number) {
      const stretch = stretches.get(device);
      if (!stretch || isOutdated(device, stretch)) return;
      doubt(device, stretch);
      const { aim: last, seenAt } = stretch;
      // `position` only follows a jump some time later, and in a paused player not at all.
      const isSum = !!last && (currentTime() - last.at < 2000 || last.at >= seenAt);
      const from = isSum ? last.position : stretch.position;
      const aim = { position: from + seconds, at: currentTime() };
      Object.assign(stretch, { mayCount: 0, aim, jumped: jumpIn(stretch) });
      remember(stretch, device);
    },
    /** Players report a jump within some seconds, but a device that is closed or offline can't. */
    closes(device: Device) {
      const stretch = stretches.get(device);
      if (!stretch?.jumped || currentTime() - stretch.jumped.at > STANDSTILL) return;
      const { profile, part, jumped } = stretch;
      const memory = memoryOf(profile, part.title);
      const earlier = after(stretch.before, part, jumped.from);
      memories.set(keyOf(profile, part.title), either(memory, earlier));
    },
    /** Signing out deletes what the service hasn't received. */
    signsOut(device: Device) {
      for (const [key, memory] of memories) {
        const last = newest.get(key);
        const isSent = last && !hadTrouble(device, last.seenAt) && device.network.delay === 0;
        if (last?.device === device && !isSent) memories.set(key, { ...memory, isUncertain: true });
      }
    },
    /** A new episode may be offered to those who have seen all others. */
    publishes(title: TitleName) {
      const part = publishedParts(title).at(-1);
      for (const [key, memory] of memories) {
        if (!part || !key.endsWith(title)) continue;
        const isOver = memory.places.some(
          (place) => place === 'nowhere' || partAfter(place.part) === part,
        );
        if (!isOver) continue;
        memories.set(key, { ...memory, places: [...memory.places, { part, position: 0 }] });
      }
    },
    /** Checks what "Watch Now" plays on a device. */
    checkStart(device: Device, title: TitleName, found: { part: Part; position: number }) {
      const { places } = memoryOf(device.profile, title);
      if (
        isUncertain(device, title) ||
        places.some((place) => isAt(place, found.part, found.position))
      )
        return;
      complain(
        device,
        `${title} to go on with ${describeAll(places)}, but it plays ${describe(found)}`,
      );
    },
    /** Checks the titles under "Continue Watching". */
    checkList(device: Device, listed: (TitleName | undefined)[]) {
      for (const title of titleNames) {
        const { places } = memoryOf(device.profile, title);
        if (isUncertain(device, title)) continue;
        const isListed = listed.includes(title);
        // A daily show may stay in the list, because it has a new episode tomorrow.
        const mayBeMissing = places.includes('nowhere') || title === 'the daily show';
        if (isListed && places.every((place) => place === 'nowhere')) {
          complain(device, `${title} not to be under "Continue Watching"`);
        }
        if (!isListed && !mayBeMissing) complain(device, `${title} under "Continue Watching"`);
      }
    },
    /** Checks how much of each episode looks seen: `bars` has percentages by the id of the episode. */
    checkBars(device: Device, title: TitleName, bars: Record<string, number | undefined>) {
      const { places, positions } = memoryOf(device.profile, title);
      if (title === 'the film' || isUncertain(device, title) || places.includes('nowhere')) return;
      for (const { id, name } of publishedParts(title)) {
        const seconds = ((bars[id] ?? 0) / 100) * LENGTH;
        const known = positions[id] ?? [0];
        // Percentages are rounded.
        const isRight = known.some(
          (one) =>
            [-3, 0, 3].some((rounded) => isNear(seconds + rounded, one)) ||
            (one >= END.from && seconds >= END.from),
        );
        if (isRight) continue;
        const expected = known.map((one) =>
          one >= END.from ? 'seen' : `seen up to ${clockTime(one)}`,
        );
        complain(
          device,
          `${name} to look ${[...new Set(expected)].join(' or ')}, not up to ${clockTime(seconds)}`,
        );
      }
    },
    isTouched: (profile: ProfileName, title: TitleName) => memories.has(keyOf(profile, title)),
  };
}

export type Judge = ReturnType<typeof createJudge>;
