/*
 * Translates between the text of a step and what it does, in both directions. Each entry of
 * `table` is compiled once into a pattern; `readWord` uses it to turn a text into an action with
 * its values, and `chooseWord` draws an entry that suits the device and writes its text. The
 * choice comes back only as text, so whatever `choose` writes has to fit the `pattern` and `read`
 * of the same kind. Many actions speak to the judge as well as to the device, so that it knows
 * what the viewer now expects.
 */
import { type Device, type ProfileName, profileNames } from './device';
import type { Judge } from './judge';
import { clockTime } from './memory';
import {
  idOf,
  LENGTH,
  type Part,
  partNamed,
  publishEpisode,
  publishedParts,
  type TitleName,
  titleNames,
} from './programme';
import { pass } from './time';

/*
 * Everything that people do in an evening. A step such as `laptop: plays on for 2 min` consists of a device and a word
 * from this table. The same text tells a story and lets it happen again.
 */

interface Values {
  title: TitleName;
  part: Part;
  profile: ProfileName;
  /** Seconds. */
  time: number;
  /** Seconds from the beginning. */
  position: number;
}

interface Scene {
  device: Device;
  judge: Judge;
}

interface Word {
  /** How often people do it, compared with the other words. */
  often: number;
  /** "bad": only happens with a bad connection. "meanwhile": happens without a device. */
  kind?: 'bad' | 'meanwhile';
  /**
   * Asked only when a word is chosen. `readWord` hands it on without asking, so `act` can also be
   * called on a device that has no player.
   */
  isPossible: (device: Device) => boolean;
  /**
   * Only the values named in the word's text are there, although the type promises all of them.
   * The result may be a promise, as with `pass`, and the step isn't over before it settles.
   */
  act: (scene: Scene, values: Values) => unknown;
}

const units = { s: 1, min: 60, h: 3600 };
type Pick = <Value>(values: readonly Value[]) => Value;

/** How the values in a step are written, read and chosen. */
const kinds: {
  [Name in keyof Values]: {
    /**
     * May only contain groups that don't capture, as in `(?:s|min|h)`. `readWord` assigns the
     * captured texts to the names by their position, and one more group would shift the values
     * after it.
     */
    pattern: string;
    /**
     * Undefined for a text that fits the pattern but names nothing, such as "the opera".
     */
    read: (text: string) => Values[Name] | undefined;
    choose: (pick: Pick) => string;
  };
} = {
  title: {
    pattern: 'the \\w+(?: show)?',
    read: (text) => titleNames.find((name) => name === text),
    // The series stands in the list three times out of five, the film and the daily show once
    // each.
    choose: (pick) => pick([...titleNames, 'the series', 'the series']),
  },
  part: {
    pattern: 'S\\d E\\d|day \\d',
    read: partNamed,
    // Offers only what is published at this moment, while `read` also knows the episodes still to
    // come.
    choose: (pick) =>
      pick([...publishedParts('the series'), ...publishedParts('the daily show')]).name,
  },
  profile: {
    pattern: '\\w+',
    read: (text) => profileNames.find((name) => name === text),
    choose: (pick) => pick(profileNames),
  },
  time: {
    pattern: '\\d+ (?:s|min|h)',
    read(text) {
      // "2 min" gives 2 * 60 = 120. The cast holds because the pattern admits no unit but the keys
      // of `units`.
      const [count, unit] = text.split(' ') as [string, keyof typeof units];
      return Number(count) * units[unit];
    },
    // Repeated entries are drawn more often: "50 s" has two chances in eleven, "12 min" has one.
    choose: (pick) =>
      pick([
        '1 s',
        '4 s',
        '4 s',
        '25 s',
        '50 s',
        '50 s',
        '2 min',
        '2 min',
        '4 min',
        '6 min',
        '12 min',
      ]),
  },
  position: {
    pattern: '\\d+:\\d\\d',
    read(text) {
      // "4:40" gives 4 * 60 + 40 = 280.
      const [minutes = 0, seconds = 0] = text.split(':').map(Number);
      return minutes * 60 + seconds;
    },
    // Draws from 0 to 290 in steps of ten seconds, so a chosen jump never goes to the very end.
    choose: (pick) =>
      clockTime(10 * pick(Array.from({ length: LENGTH / 10 }, (_, index) => index))),
  },
};

/**
 * A closed app counts as ready, so that the words for starting something remain possible on it. An
 * open app behind another one doesn't.
 */
const isReady = (device: Device) => !device.isAsleep() && (device.isInFront() || !device.isOpen());
const isBrowsing = (device: Device) => isReady(device) && !device.player;
const hasPlayer = (device: Device) => isReady(device) && !!device.player;
/**
 * Being covered or showing an error takes the controls away, but `presses Back` needs only
 * `hasPlayer` and stays possible.
 */
const hasControls = (device: Device) =>
  hasPlayer(device) && !device.isCovered() && !device.player?.control$.get('error');
const isPlaying = (device: Device) => hasPlayer(device) && device.isPlaying();
const isPaused = (device: Device) => hasControls(device) && !device.isPlaying();
const isOpen = (device: Device) => isReady(device) && device.isOpen();

const setPaused = (device: Device, hasPaused: boolean) =>
  device.player?.control$.set('isPaused', hasPaused);

const table: Record<string, Word> = {
  'presses "Watch Now" of {title}': {
    often: 12,
    isPossible: isBrowsing,
    act({ device, judge }, { title }) {
      judge.wishes(device, title);
      return device.watch(title);
    },
  },
  'chooses {part}': {
    often: 4,
    isPossible: isBrowsing,
    act({ device, judge }, { part }) {
      judge.wishes(device, part);
      return device.choose(part);
    },
  },
  'plays the trailer of the film': {
    often: 1,
    isPossible: isBrowsing,
    act({ device, judge }) {
      judge.wishes(device, 'the film');
      return device.playTrailer();
    },
  },
  'plays on for {time}': { often: 25, isPossible: isPlaying, act: (_, { time }) => pass(time) },
  pauses: {
    often: 6,
    isPossible: (device) => isPlaying(device) && hasControls(device),
    act: ({ device }) => setPaused(device, true),
  },
  'presses Play': {
    often: 8,
    isPossible: isPaused,
    act: ({ device }) => setPaused(device, false),
  },
  'jumps to {position}': {
    often: 3,
    isPossible: hasControls,
    act({ device, judge }, { position }) {
      device.player?.landJump?.();
      device.player?.seekTo(position);
      judge.jumps(device, position);
    },
  },
  'jumps 10 seconds ahead': {
    often: 2,
    isPossible: hasControls,
    act({ device, judge }) {
      device.player?.jump?.(1);
      judge.jumpsAhead(device, 10);
    },
  },
  'presses "From the beginning"': {
    often: 1,
    isPossible: hasControls,
    act({ device, judge }) {
      device.player?.onRestartButtonPress?.();
      judge.jumps(device, 0);
    },
  },
  'presses "Next Episode"': {
    often: 3,
    isPossible: hasControls,
    act({ device, judge }) {
      // Told first, while the device still has the episode that is being left.
      judge.wishesNext(device);
      device.player?.playNextEpisode?.();
    },
  },
  'wants to see the credits': {
    often: 1,
    isPossible: isPlaying,
    act: ({ device }) => device.pressOffer('watch_credit'),
  },
  'chooses {part} in the player': {
    often: 5,
    // Only the player of televisions has a list.
    isPossible: (device) => device.name === 'television' && hasControls(device),
    act({ device, judge }, { part }) {
      const { contentId, episodeContext } = device.player?.metaData ?? {};
      // The part is drawn without regard to what is playing, so it can belong to another series or
      // be the one that is on. Nothing happens then, and the judge must not hear of a wish.
      if (episodeContext?.series.contentId !== idOf(part.title) || contentId === part.id) return;
      judge.wishes(device, part);
      return device.chooseInPlayer(part);
    },
  },
  'presses Back': {
    often: 8,
    isPossible: hasPlayer,
    act: ({ device }) => device.player?.onBackPress(),
  },
  'closes the lid': {
    often: 3,
    isPossible: (device) => device.name === 'laptop' && isOpen(device),
    act({ device, judge }) {
      judge.closes(device);
      device.closeLid();
    },
  },
  'opens the lid': {
    often: 20,
    // A sleeping device isn't ready, which rules out most words. The weight of 20 therefore stands
    // mainly against the small ones of the words that need no device.
    isPossible: (device) => device.isAsleep(),
    act: ({ device }) => device.openLid(),
  },
  'shows another app': {
    often: 2,
    isPossible: (device) => device.name !== 'laptop' && isOpen(device),
    act: ({ device }) => device.setState('background'),
  },
  'shows this app again': {
    often: 20,
    // `isReady` can't be used here, because it is false for an open app that isn't in front.
    isPossible: (device) => device.isOpen() && !device.isInFront(),
    act: ({ device }) => device.setState('active'),
  },
  'closes the app': {
    often: 3,
    isPossible: (device) => device.isOpen() && !device.isAsleep(),
    act({ device, judge }) {
      judge.closes(device);
      return device.close();
    },
  },
  'changes to {profile}': {
    often: 3,
    // `isBrowsing` also holds for a closed app, so `isOpen` has to be asked as well.
    isPossible: (device) => device.name !== 'television' && isBrowsing(device) && device.isOpen(),
    act: ({ device }, { profile }) => device.changeProfile(profile),
  },
  'signs out': {
    often: 1,
    isPossible: (device) => isBrowsing(device) && device.isOpen(),
    act({ device, judge }) {
      judge.signsOut(device);
      return device.signOut();
    },
  },
  'loses its connection': {
    kind: 'bad',
    often: 3,
    isPossible: (device) => device.network.isOnline && !device.isAsleep(),
    act({ device, judge }) {
      // For the judge, a lost connection is the same event as a closed lid or a closed app.
      judge.closes(device);
      device.setOnline(false);
    },
  },
  'is online again': {
    kind: 'bad',
    often: 10,
    isPossible: (device) => !device.network.isOnline && !device.isAsleep(),
    act: ({ device }) => device.setOnline(true),
  },
  'gets slow answers': {
    kind: 'bad',
    often: 1,
    // Keeps a device that is already slow from being chosen for this again.
    isPossible: (device) => device.network.delay === 0,
    act({ device }) {
      Object.assign(device.network, { delay: 2500, wasSlow: true });
    },
  },
  '{time} pass': {
    kind: 'meanwhile',
    often: 2,
    isPossible: (device) => !device.isPlaying(),
    act: (_, { time }) => pass(time),
  },
  'a new episode of {title} is published': {
    kind: 'meanwhile',
    often: 1,
    isPossible: () => true,
    act({ judge }, { title }) {
      // The title may be the film, or a show with nothing left to publish. `publishEpisode` then
      // returns false, and the judge expects nothing new.
      if (publishEpisode(title)) judge.publishes(title);
    },
  },
};

const kindNames = Object.keys(kinds) as (keyof Values)[];

const words = Object.entries(table).map(([text, word]) => {
  const names = [...text.matchAll(/\{(\w+)\}/g)].map(([, name]) => name as keyof Values);
  // "chooses {part}" becomes `^chooses (S\d E\d|day \d)$`. Only the first occurrence of a
  // placeholder is replaced, so a word can use each kind once. The rest of the text goes into the
  // expression unescaped and must not contain characters such as `?` or `(`.
  const pattern = kindNames.reduce(
    (all, name) => all.replace(`{${name}}`, `(${kinds[name].pattern})`),
    text,
  );
  // Without the `g` flag a pattern remembers no position, so `readWord` can call `exec` and `test`
  // on it in turn.
  return { ...word, text, names, pattern: new RegExp(`^${pattern}$`) };
});

/** Finds the word and its values in a text such as "plays on for 2 min". */
export function readWord(text: string) {
  for (const word of words) {
    // Skips the whole match and keeps the captured texts: "plays on for 2 min" leaves "2 min",
    // which becomes `{ time: 120 }`. The empty list stands in for a word that doesn't fit.
    const [, ...found] = word.pattern.exec(text) ?? [];
    if (!word.pattern.test(text)) continue;
    const values = word.names.map((name, index) => [name, kinds[name].read(found[index] ?? '')]);
    return { ...word, values: Object.fromEntries(values) as Values };
  }
  // Also reached if the device or the bracketed failures are still part of the text, because the
  // patterns have to fit from beginning to end.
  throw new Error(`Nobody knows how to do this: "${text}"`);
}

/** Chooses what happens next, and returns its text. */
export function chooseWord(device: Device, pick: Pick, isBad: boolean) {
  // Never empty, since the publishing of an episode is possible at any time and isn't a "bad"
  // word.
  const possible = words.filter(
    (word) => (isBad || word.kind !== 'bad') && word.isPossible(device),
  );
  // Puts each word into the list as many times as its `often`. With an even `pick`, a weight of 12
  // is three times as likely as one of 4.
  const word = pick(possible.flatMap((one) => Array<typeof one>(one.often).fill(one)));
  const text = word.names.reduce(
    (all, name) => all.replace(`{${name}}`, kinds[name].choose(pick)),
    word.text,
  );
  // The text has no device in front, and `isMeanwhile` tells the caller that this one belongs to
  // none, as with "2 min pass".
  return { text, isMeanwhile: word.kind === 'meanwhile' };
}
