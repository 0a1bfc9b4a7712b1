/*
 * Builds channels from a table of names by theme. A channel's number, language, access and order
 * of programmes follow from the position of its name in the table, so moving a name changes them.
 * `oddGuides` replaces the programmes of the theme for the titles it contains.
 */
import type { Channel } from './channel';
import { type Programme, programmesByTheme, slug, type Theme } from './programmes';

/** Further channels, so that there are enough to scroll and filter the guide. */
const namesByTheme: Record<Theme, string[]> = {
  News: [
    'Pwani 24',
    'Capital Desk',
    'Lakeside News',
    'Signal One',
    'The Bulletin',
    'Uwazi',
    'Open Floor',
  ],
  Sports: ['Arena 1', 'Arena 2', 'Uwanja', 'Full Time', 'Open Road', 'Uppercut', 'Centre Court'],
  Movies: [
    'Lantern',
    'Lantern 2',
    'Midnight Reel',
    'Sinema Leo',
    'First Night',
    'Matinee',
    'Third Row',
  ],
  Entertainment: [
    'Sitting Room',
    'Nyota',
    'Eleven',
    'Kicheko',
    'Veranda',
    'Second Season',
    'Late Set',
  ],
  Music: ['Ngoma', 'Loud', 'Taarab Nights', 'Deep Cuts', 'Choir Hour', 'Needle', 'Bassline'],
  Kids: [
    'Kito',
    'Little Drum',
    'Paper Boat',
    'Rafiki Club',
    'Story Tree',
    'Zigzag',
    'Tembo Junior',
  ],
  Documentary: [
    'Wide Earth',
    'Waterhole',
    'Field Notes',
    'Deep Water',
    'Time Piece',
    'By Hand',
    'Far Side',
  ],
  Lifestyle: [
    'Jiko',
    'Green Thumb',
    'Slow Road',
    'Market Day',
    'Tailor Made',
    'Home & Harbour',
    'Corner Nine',
  ],
};

/**
 * Themes that are absent here, such as Movies and Lifestyle, get 'mivo-cinema' below.
 */
const streamByTheme: Partial<Record<Theme, string>> = {
  News: 'mivo-news',
  Documentary: 'mivo-news',
  Sports: 'mivo-sports',
  Music: 'mivo-music',
  Kids: 'mivo-music',
};

/** Unusual guides: a programme of 25 hours, and a channel without a guide. */
const oddGuides: Record<string, Programme[]> = {
  Waterhole: [
    ['The Waterhole, Live', 1500, 'One camera, no script. The elephants come when they come.'],
  ],
  'Corner Nine': [],
};

/** Returns the programmes in an order that differs from channel to channel. */
function inOwnOrder(programmes: Programme[], turn: number) {
  // A copy, because `splice` empties the list and the channels of a theme share the original.
  const left = [...programmes];
  const ordered: Programme[] = [];
  // The remainder keeps the index inside the shrinking list, so each programme is taken exactly
  // once. With turn 1 and programmes A, B, C, D, the indexes are 1, 0, 1, 0, which gives B, A, D,
  // C.
  for (let place = turn; left.length > 0; place += turn + 1) {
    ordered.push(...left.splice(place % left.length, 1));
  }
  return ordered;
}

/**
 * Each theme has a block of 20 numbers: "Arena 1", the first name of the second theme, gets 200 +
 * 1 * 20 + 0 = 220. A theme with more than 20 names would run into the next block. The empty guide
 * of "Corner Nine" survives `??`, which only replaces null and undefined.
 */
export const moreChannels = Object.entries(namesByTheme).flatMap(([name, titles], themeIndex) => {
  const theme = name as Theme;
  return titles.map(
    (title, index): Channel => ({
      id: slug(title),
      title,
      kind: 'tv',
      number: 200 + themeIndex * 20 + index,
      genres: [theme],
      languages: index % 2 ? ['Swahili'] : ['English'],
      description: `${theme} around the clock.`,
      access: theme === 'Movies' && index > 3 ? 'pack' : 'free',
      stream: streamByTheme[theme] ?? 'mivo-cinema',
      pictures: 'svg',
      programmes: oddGuides[title] ?? inOwnOrder(programmesByTheme[theme], index),
    }),
  );
});
