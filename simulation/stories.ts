/**
 * Holds evenings as plain data: each story pairs an expectation with one sequence of steps across
 * all its devices, and nothing is run here. The order of the steps carries the meaning, because
 * what one device does depends on what another did before it. The times fit the lengths in
 * `programme.ts`: a film or an episode lasts 300 seconds, so `6 min` passes its end, and `4:40` is
 * second 280, where the credits of the series begin. The second season starts with two published
 * episodes, which makes `S2 E2` the last one until a step publishes another.
 */
interface Story {
  /** What the viewer expects. */
  name: string;
  /**
   * A step is a device or `meanwhile`, a colon, and a text that has to fit a word in `words.ts` to
   * the letter, quotation marks and the space in `25 s` included; otherwise `readWord` throws.
   * Failures of requests stand in one pair of square brackets at the very end, after a space and
   * separated by commas, because `shorten` finds them by the closing bracket and cuts from the
   * space before the opening one. In `phone: plays on for 12 min [next episode: 404]`, the word is
   * `plays on for 12 min`, which makes 720 seconds.
   */
  steps: string[];
  /** The app still fails here. */
  isOpen?: boolean;
}

/**
 * Evenings that went wrong once. A step is what `evening.ts` reads; the judge knows what has to come out, so a story needs
 * no results.
 */
export const stories: Story[] = [
  {
    name: 'every device goes on where the last one stopped',
    steps: [
      'laptop: presses "Watch Now" of the series',
      'laptop: plays on for 6 min',
      'laptop: closes the app',
      'television: presses "Watch Now" of the series',
      'television: plays on for 2 min',
      'television: pauses',
      'phone: presses "Watch Now" of the series',
      'phone: plays on for 4 min',
      'phone: closes the app',
    ],
  },
  {
    name: 'a film goes on at its place after its trailer, and is over at its end',
    steps: [
      'phone: presses "Watch Now" of the film',
      'phone: plays on for 2 min',
      'phone: presses Back',
      'television: plays the trailer of the film',
      'television: plays on for 6 min',
    ],
  },
  {
    name: 'a device that was offline keeps its place until it is online again',
    steps: [
      'phone: presses "Watch Now" of the film',
      'phone: plays on for 2 min',
      'phone: loses its connection',
      'phone: plays on for 25 s',
      'phone: presses Back',
      'phone: closes the app',
    ],
  },
  {
    name: 'a lid that was closed during a film takes nothing back',
    steps: [
      'laptop: presses "Watch Now" of the film',
      'laptop: plays on for 25 s',
      'laptop: closes the lid',
      'television: presses "Watch Now" of the film',
      'television: plays on for 50 s',
      'television: presses Back',
      'laptop: opens the lid',
      'laptop: plays on for 4 s',
    ],
  },
  {
    name: 'a lid that was closed during an episode takes nothing back',
    steps: [
      'laptop: presses "Watch Now" of the series',
      'laptop: plays on for 25 s',
      'laptop: closes the lid',
      'phone: chooses S2 E1',
      'phone: plays on for 50 s',
      'phone: presses Back',
      'laptop: opens the lid',
      'laptop: presses Back',
    ],
  },
  {
    name: 'four seconds with a paused television take nothing back',
    steps: [
      'television: presses "Watch Now" of the series',
      'television: plays on for 25 s',
      'television: pauses',
      'phone: chooses S2 E1',
      'phone: plays on for 50 s',
      'phone: presses Back',
      'television: presses Play',
      'television: plays on for 4 s',
      'television: presses Back',
    ],
  },
  {
    name: '"Next Episode" on an outdated device leaves a seen episode seen',
    steps: [
      'laptop: presses "Watch Now" of the series',
      'laptop: plays on for 50 s',
      'laptop: pauses',
      'phone: chooses S1 E2',
      'phone: plays on for 6 min',
      'phone: presses Back',
      'laptop: presses "Next Episode"',
      'laptop: plays on for 4 s',
      'laptop: presses Back',
    ],
  },
  {
    name: 'a jump just before Back doesn’t get into another profile’s history',
    steps: [
      'laptop: presses "Watch Now" of the film',
      'laptop: plays on for 50 s',
      'laptop: jumps 10 seconds ahead',
      'laptop: presses Back',
      'laptop: changes to Zuri',
      'meanwhile: 25 s pass',
    ],
  },
  {
    name: 'an episode that is published while the last one plays comes next',
    steps: [
      'phone: chooses S2 E2',
      'phone: plays on for 2 min',
      'meanwhile: a new episode of the series is published',
      'phone: plays on for 4 min',
    ],
  },
  {
    name: 'an episode that is published during a pause comes next',
    steps: [
      'phone: chooses S2 E2',
      'phone: plays on for 2 min',
      'phone: pauses',
      'meanwhile: a new episode of the series is published',
      'phone: presses Play',
      'phone: plays on for 4 min',
    ],
  },
  {
    name: 'the end of an episode doesn’t end the series because of a mistaken answer',
    steps: ['phone: chooses S1 E2', 'phone: plays on for 12 min [next episode: 404]'],
  },
  {
    name: 'the place in an older episode survives a history that could not be fetched',
    steps: [
      'laptop: chooses S1 E1',
      'laptop: plays on for 2 min',
      'laptop: presses Back',
      'laptop: chooses S1 E3',
      'laptop: plays on for 50 s',
      'laptop: presses Back',
      'phone: chooses S1 E1 [all history: 503]',
      'phone: plays on for 25 s',
      'phone: presses Back',
    ],
  },
  {
    name: 'the place in an episode survives if no report gets through until the player closes',
    steps: [
      'phone: chooses S1 E1',
      'phone: plays on for 50 s',
      'phone: presses Back',
      'laptop: chooses S1 E3',
      'laptop: plays on for 2 min [all report: 503]',
      'laptop: presses Back [all report: 503]',
    ],
  },
  {
    name: 'a seen episode that is only passed still looks seen',
    steps: [
      'phone: chooses S1 E2',
      'phone: plays on for 6 min',
      'phone: presses Back',
      'phone: chooses S1 E1',
      'phone: plays on for 50 s',
      'phone: presses "Next Episode"',
      'phone: plays on for 4 s',
      'phone: presses "Next Episode"',
      'phone: plays on for 25 s',
      'phone: presses Back',
    ],
  },
  {
    name: 'a seen episode that somebody looks into still looks seen',
    steps: [
      'phone: chooses S1 E2',
      'phone: plays on for 6 min',
      'phone: presses Back',
      'phone: chooses S1 E1',
      'phone: plays on for 50 s',
      'phone: presses "Next Episode"',
      'phone: plays on for 4 s',
      'phone: presses Back',
    ],
  },
  {
    name: 'a series goes on with the episode that was begun again',
    steps: [
      'phone: chooses S1 E1',
      'phone: plays on for 50 s',
      'phone: presses Back',
      'phone: chooses S1 E2',
      'phone: plays on for 2 min',
      'phone: presses "From the beginning"',
      'phone: plays on for 4 s',
      'phone: presses Back',
    ],
  },
  {
    name: 'slow answers don’t send the viewer back to the beginning',
    steps: [
      'laptop: chooses S1 E3',
      'laptop: plays on for 2 min',
      'laptop: presses Back',
      'phone: gets slow answers',
      'phone: presses "Watch Now" of the series',
      'phone: plays on for 25 s',
      'phone: presses Back',
    ],
  },
  {
    name: 'a film that begins again doesn’t go on at its former place after a stall',
    steps: [
      'laptop: presses "Watch Now" of the film',
      'laptop: plays on for 2 min',
      'laptop: loses its connection',
      'laptop: presses "From the beginning"',
      'meanwhile: 2 min pass',
      'laptop: is online again',
      'laptop: plays on for 50 s',
    ],
  },
  {
    name: 'an episode isn’t seen after a jump back from its credits',
    steps: [
      'phone: chooses S1 E1',
      'phone: plays on for 50 s',
      'phone: jumps to 4:40',
      'phone: plays on for 4 s',
      'phone: pauses',
      'phone: jumps to 1:00',
      'phone: presses "Next Episode"',
      'phone: plays on for 25 s',
    ],
  },
  {
    name: 'a new key of the platform costs no place',
    steps: [
      'laptop: presses "Watch Now" of the film',
      'laptop: plays on for 2 min',
      'laptop: plays on for 25 s [all report: 403, all configuration: 503]',
      'laptop: presses Back [all report: 403, all configuration: 503]',
    ],
  },
  {
    name: 'a film that was begun offline and finished on the television is over',
    steps: [
      'laptop: presses "Watch Now" of the film',
      'laptop: plays on for 4 s',
      'laptop: loses its connection',
      'laptop: plays on for 25 s',
      'laptop: presses Back',
      'television: presses "Watch Now" of the film',
      'television: plays on for 6 min',
      'laptop: is online again',
    ],
    isOpen: true,
  },
  {
    name: 'a jump doesn’t land in the next episode',
    steps: [
      'laptop: presses "Watch Now" of the series',
      'laptop: plays on for 50 s',
      'laptop: pauses',
      'laptop: jumps 10 seconds ahead',
      'laptop: presses "Next Episode"',
    ],
  },
  {
    name: 'a late report doesn’t get into another profile’s history',
    steps: [
      'laptop: presses "Watch Now" of the film',
      'laptop: plays on for 50 s',
      'laptop: plays on for 12 s [report: no answer]',
      'laptop: presses Back',
      'laptop: changes to Zuri',
      'meanwhile: 50 s pass',
    ],
  },
  {
    name: 'a device recognises its own report although the answer was lost',
    steps: [
      'laptop: presses "Watch Now" of the film',
      'laptop: plays on for 25 s',
      'laptop: plays on for 12 s [report: lost answer]',
      'laptop: loses its connection',
      'laptop: plays on for 28 s',
      'laptop: presses Back',
      'laptop: is online again',
    ],
  },
  {
    name: 'the beginning of a film survives if no answer comes before the tab is closed',
    steps: [
      'laptop: presses "Watch Now" of the film',
      'laptop: plays on for 50 s [all report: no answer]',
      'laptop: closes the app',
    ],
    isOpen: true,
  },
  {
    name: 'a film is over although its removal was refused once',
    steps: [
      'television: presses "Watch Now" of the film',
      'television: plays on for 6 min [removal: 404]',
    ],
    isOpen: true,
  },
];
