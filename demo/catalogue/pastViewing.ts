type PastViewing = {
  favourites?: string[];
  /** Titles and episodes with the position in seconds, the latest first. */
  begun?: [contentId: string, seconds: number][];
};

/** What profiles have watched before the demo starts, by profile id. */
export const pastViewing: Record<number, PastViewing> = {
  521: {
    favourites: ['signal-hill', 'mivo-news', 'paper-lanterns', 'deep-blue-giants'],
    begun: [
      ['dark-tides-s1-e3', 41],
      ['orbit-nine', 52],
      ['dark-tides-s1-e2', 30],
    ],
  },
  522: { favourites: ['sports_apex', 'copper-vault'], begun: [['red-dust-highway', 25]] },
  523: { favourites: ['tembo-and-friends'], begun: [['tembo-and-friends-s1-e2', 12]] },
};
