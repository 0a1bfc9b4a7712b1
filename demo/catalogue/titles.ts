/** Who may watch a title: everybody, viewers with a pack, or viewers who rent it. */
export type Access = 'free' | 'pack' | 'rent';

/**
 * A pair, which keeps the long lists below compact. Both parts are strings, so the compiler
 * doesn't notice if they are swapped: the title has to come first.
 */
export type Episode = [title: string, description: string];

/**
 * One season of a series. A series that is divided into groups by `groupSize` has none of these.
 */
export type Season = {
  /**
   * Counted from 1. The seasons of each series below are listed in ascending order.
   */
  number: number;
  /**
   * In the order of the season. The pairs carry no number or id, so moving an entry changes its
   * place and nothing in the data would show it.
   */
  episodes: Episode[];
  /**
   * Set where a season names a stream of its own, as in the second seasons of "Dark Tides" and
   * "Tembo & Friends", which name "short".
   */
  stream?: StreamName;
  /** A long season has no pictures of its own and reuses those of the season with this number. */
  picturesOf?: number;
};

/**
 * A stretch of time, with the start before the end: [14, 24] lasts ten seconds.
 */
type Part = [from: number, to: number];

/** The streams of `demo/media`. Titles share them. */
export type StreamName = 'feature' | 'short' | 'described' | 'protected' | 'sponsored';

/**
 * One record for films, series and sports, which differ in the optional fields. In the data below,
 * a series has either `seasons` or `groupSize`, never both, and a film has neither. The lists
 * leave out `type`, or in the case of sports make it optional; it is filled in when `titles` is
 * put together.
 */
export type Title = {
  /**
   * Must be unique across films, series and sports, because `findTitle` searches them together and
   * returns the first match. Pictures are looked up by it as well, so a new id also needs
   * pictures.
   */
  id: string;
  title: string;
  /**
   * Decides which details a television gets: a series comes with its seasons and a trailer, a film
   * with a full asset and a trailer.
   */
  type: 'movies' | 'series';
  year: number;
  /** Age rating. */
  rating: string;
  /** Running time in minutes. For a series, that of one episode. */
  minutes: number;
  /** The main genre first. */
  genres: string[];
  /**
   * The first one counts as the language of the title: television records send `languages[0]`. An
   * empty list would leave that field undefined.
   */
  languages: string[];
  director: string;
  /**
   * Shown as text, so entries needn't be names of actors: documentaries have "Told by ..." here,
   * and "Final Whistle" lists the two teams.
   */
  cast: string[];
  description: string;
  /**
   * A title has one kind of access. Renting and packs can be combined only through "rent" with
   * `isInPacks`, as for "Apex".
   */
  access: Access;
  /** A title for rent that packs include, too. */
  isInPacks?: boolean;
  /**
   * If it is missing, televisions play "feature" for a film. Only a few titles name one, to show a
   * certain ability: "The Copper Vault" is encrypted, "Kite Season" and "Ward Nine" have
   * advertisements, and "Backbeat City" has audio description. The stream has no influence on
   * `minutes`.
   */
  stream?: StreamName;
  /**
   * Missing for films and for an open series such as "Daily Kitchen", so code that reads it has to
   * expect undefined.
   */
  seasons?: Season[];
  /** Start and end in seconds, the same in every episode. The first episode has no recap. */
  markers?: { recap: Part; intro: Part; credits: Part };
  /** For an open series, which has no seasons: the number of episodes in each group. */
  groupSize?: number;
  /**
   * Optional here because films and other series have no sport. The type of the list `sports`
   * makes it required there, so that the compiler reports an entry without it.
   */
  sport?: string;
};

/**
 * Both lists hold the same two languages and differ in the order, which sets the language of the
 * title. Many titles refer to the same array, so changing it in place would change all of them; a
 * title with other languages needs a list of its own.
 */
const swahili = ['Swahili', 'English'];
const english = ['English', 'Swahili'];

/**
 * The type leaves out `type`, so the compiler rejects an entry that sets it; `titles` adds
 * "movies" to each. The order here is kept in `titles`. Between them the films cover each kind of
 * access and several age ratings, so removing one can take away the only example of a case: "The
 * Copper Vault" is the only title that uses the protected stream.
 */
const films: Omit<Title, 'type'>[] = [
  {
    id: 'harbour-lights',
    title: 'Harbour Lights',
    year: 2024,
    rating: 'PG',
    minutes: 112,
    genres: ['Drama', 'Romance'],
    languages: english,
    director: 'Amina Odhiambo',
    cast: ['Neema Kileo', 'Jonas Tarimo', 'Grace Wanjala'],
    description:
      'The last lighthouse keeper of a working port has one month before the lamp goes electric. Then a crane driver with a secret starts answering her signals, one flash at a time. A warm film about the people who stay awake so that others come home.',
    access: 'free',
  },
  {
    id: 'night-ferry',
    title: 'Night Ferry',
    year: 2025,
    rating: '16',
    minutes: 104,
    genres: ['Thriller', 'Mystery'],
    languages: english,
    director: 'Daniel Mrema',
    cast: ['Zuri Bakari', 'Peter Lindqvist', 'Halima Sefu'],
    description:
      'Ninety-one passengers board the last crossing of the night. Ninety-two are on the list at dawn. The ship’s young purser has until the harbour mouth to find out who was never there.',
    access: 'pack',
  },
  {
    id: 'glass-mountain',
    title: 'Glass Mountain',
    year: 2025,
    rating: 'PG',
    minutes: 127,
    genres: ['Adventure', 'Fantasy'],
    languages: english,
    director: 'Ingrid Solheim',
    cast: ['Tariq Nassor', 'Lulu Mwangi', 'Oskar Brandt'],
    description:
      'Every hundred years the summit turns clear as glass, and whoever stands on it sees the whole of their life at once. Two rivals set out with one rope, three days of bread and no intention of sharing the view.',
    access: 'rent',
  },
  {
    id: 'copper-vault',
    title: 'The Copper Vault',
    year: 2023,
    rating: '16',
    minutes: 109,
    genres: ['Crime', 'Thriller'],
    languages: english,
    director: 'Marcus Adeyemi',
    cast: ['Rehema Juma', 'Victor Salim', 'Ana Duarte'],
    description:
      'The vault opens for eleven seconds a year. The crew that built it wants back in, the bank that forgot it wants it sold, and the woman with the key has just handed in her notice.',
    access: 'free',
    stream: 'protected',
  },
  {
    id: 'red-dust-highway',
    title: 'Red Dust Highway',
    year: 2022,
    rating: '16',
    minutes: 98,
    genres: ['Action', 'Thriller'],
    languages: english,
    director: 'Kofi Annor',
    cast: ['Salma Idris', 'Ben Okello', 'Ruth Achieng'],
    description:
      'A courier, a cracked radiator and eight hundred kilometres of nothing. What she carries is worth more than the truck that follows her, and the next petrol station closed in 1987.',
    access: 'free',
  },
  {
    id: 'long-rains',
    title: 'The Long Rains',
    year: 2024,
    rating: 'PG',
    minutes: 118,
    genres: ['Romance', 'Drama'],
    languages: swahili,
    director: 'Fatma Khalfan',
    cast: ['Imani Rashid', 'David Mutua', 'Joyce Nyambura'],
    description:
      'It rains for forty days, the buses stop, and two strangers share one umbrella and a flooded flat above a tailor’s shop. By the time the sun returns neither of them wants it to.',
    access: 'free',
  },
  {
    id: 'orbit-nine',
    title: 'Orbit Nine',
    year: 2025,
    rating: '12',
    minutes: 131,
    genres: ['Science Fiction', 'Drama'],
    languages: english,
    director: 'Lena Fischer',
    cast: ['Amara Diallo', 'Tomás Rivera', 'Wei Zhang'],
    description:
      'The station’s ninth crew was sent up to switch off the lights. Instead they find the eighth crew’s garden in flower, the table laid for ten, and a voice on the radio that asks what kept them.',
    access: 'pack',
  },
  {
    id: 'savannah-dawn',
    title: 'Savannah Dawn',
    year: 2023,
    rating: 'U',
    minutes: 88,
    genres: ['Documentary', 'Nature'],
    languages: swahili,
    director: 'Joseph Ole Saitoti',
    cast: ['Told by Mariam Hamisi'],
    description:
      'One waterhole, one dry season, and everybody who depends on it. Filmed in the first hour of light on two hundred mornings, from the elephant who remembers the way to the frog who slept through it all.',
    access: 'free',
  },
  {
    id: 'last-train-kisima',
    title: 'Last Train to Kisima',
    year: 2021,
    rating: '12',
    minutes: 101,
    genres: ['Mystery', 'Drama'],
    languages: swahili,
    director: 'Esther Mbise',
    cast: ['Hassan Mzee', 'Neema Kileo', 'Paul Kariuki'],
    description:
      'The line to Kisima was pulled up thirty years ago. Tonight, at ten past two, the signal turned green. A retired stationmaster puts on his cap and goes to see who is arriving.',
    access: 'free',
  },
  {
    id: 'paper-lanterns',
    title: 'Paper Lanterns',
    year: 2022,
    rating: 'U',
    minutes: 94,
    genres: ['Family', 'Fantasy', 'Kids'],
    languages: english,
    director: 'Mei Tan',
    cast: ['Lily Koh', 'Arif Rahman', 'Grandma Sui'],
    description:
      'On the night of the river festival every lantern carries a wish downstream. Ten-year-old Ling follows hers to see where they go, and finds the small, overworked office that answers them.',
    access: 'free',
  },
  {
    id: 'deep-blue-giants',
    title: 'Deep Blue Giants',
    year: 2024,
    rating: 'U',
    minutes: 76,
    genres: ['Documentary', 'Nature'],
    languages: english,
    director: 'Sofia Almeida',
    cast: ['Told by Jonas Tarimo'],
    description:
      'A whale sings a new song off the coast, and within two years every whale in the ocean knows it. Follow the melody from the coral shallows to the dark, where it is heard a thousand kilometres away.',
    access: 'pack',
  },
  {
    id: 'rooftop-radio',
    title: 'Rooftop Radio',
    year: 2023,
    rating: '12',
    minutes: 96,
    genres: ['Comedy', 'Music'],
    languages: swahili,
    director: 'Juma Kibwana',
    cast: ['Asha Mwinyi', 'Dickson Otieno', 'Mzee Bakari'],
    description:
      'Three cousins, one stolen aerial and a water tank with perfect acoustics. Their pirate station was meant to last a weekend. Then the whole block started asking for songs, and the police for dedications.',
    access: 'free',
  },
  {
    id: 'north-of-winter',
    title: 'North of Winter',
    year: 2021,
    rating: '12',
    minutes: 115,
    genres: ['Adventure', 'Drama'],
    languages: english,
    director: 'Ingrid Solheim',
    cast: ['Peter Lindqvist', 'Aino Rauta', 'Tariq Nassor'],
    description:
      'A radio operator walks out of the polar night with forty dogs’ worth of stories and no dogs. The woman sent to bring him home needs him to remember which way he came from.',
    access: 'pack',
  },
  {
    id: 'kite-season',
    title: 'Kite Season',
    year: 2024,
    rating: 'U',
    minutes: 84,
    genres: ['Family', 'Comedy', 'Kids'],
    languages: english,
    director: 'Rahul Menon',
    cast: ['Kavya Nair', 'Imran Shah', 'Ruth Achieng'],
    description:
      'The wind arrives on Tuesday. By Thursday the whole town is on its roofs, the school is empty, and eight-year-old Kavya has entered the great kite fight with her father’s best shirt.',
    access: 'free',
    stream: 'sponsored',
  },
  {
    id: 'moonlit-market',
    title: 'The Moonlit Market',
    year: 2025,
    rating: '12',
    minutes: 106,
    genres: ['Fantasy', 'Mystery'],
    languages: english,
    director: 'Yusuf Karim',
    cast: ['Halima Sefu', 'Oskar Brandt', 'Lulu Mwangi'],
    description:
      'It opens when the moon is full and sells only things that people have lost. Samira came for her brother’s laugh. The stallholder would like to know what she is ready to lose for it.',
    access: 'rent',
  },
  {
    id: 'quiet-orchestra',
    title: 'The Quiet Orchestra',
    year: 2022,
    rating: 'PG',
    minutes: 108,
    genres: ['Music', 'Drama'],
    languages: english,
    director: 'Clara Benedetti',
    cast: ['Victor Salim', 'Ana Duarte', 'Wei Zhang'],
    description:
      'A conductor loses his hearing a month before the concert of his life. The caretaker’s daughter, who never had any, offers to teach him what music looks like.',
    access: 'free',
  },
  {
    id: 'two-left-shoes',
    title: 'Two Left Shoes',
    year: 2023,
    rating: 'PG',
    minutes: 92,
    genres: ['Comedy', 'Romance'],
    languages: swahili,
    director: 'Juma Kibwana',
    cast: ['Dickson Otieno', 'Imani Rashid', 'Asha Mwinyi'],
    description:
      'He told his fiancée’s family that he dances. They answered that the wedding has a contest. Six weeks, one very patient grandmother, and a pair of shoes that do not match.',
    access: 'free',
  },
  {
    id: 'beneath-the-lagoon',
    title: 'Beneath the Lagoon',
    year: 2020,
    rating: '18',
    minutes: 99,
    genres: ['Horror', 'Mystery'],
    languages: english,
    director: 'Daniel Mrema',
    cast: ['Zuri Bakari', 'Ben Okello', 'Aino Rauta'],
    description:
      'The drought brings back the village that was drowned for the dam: first the bell tower, then the roofs, then the light in the window of number nine.',
    access: 'pack',
  },
];

/**
 * Five names, which take turns in the generated episodes below. Their number matters together with
 * that of `finds`, see there.
 */
const friends = ['Tembo', 'Twiga', 'Panya', 'Kiboko', 'Sungura'];
/**
 * 26 things. Each piece of the text except the last must end with "|", or the last thing on one
 * line and the first on the next would merge into one. 26 and 5 have no common divisor, so 130
 * episodes go through every pair of friend and thing exactly once. With 25 things the pairs would
 * repeat after 25 episodes, and so would the titles.
 */
const finds = (
  'Drum|Kite|Red Boot|Letter|Pumpkin|Whistle|Feather|Ladder|Lantern|Striped Sock|Puddle Boat|' +
  'Wobbly Chair|Big Hat|Round Stone|Trumpet|Snow Globe|Map|Blue Button|Parcel|Bicycle Bell|' +
  'Paint Pot|Umbrella Stand|Music Box|Mirror|Long Rope|Birthday Cake'
).split('|');

/** A season of 130 episodes, to test long lists. */
const shortStories: Episode[] = Array.from({ length: friends.length * finds.length }, (_, day) => {
  // Both lists are walked through at the same time, each starting again at its end. Day 0 is
  // "Tembo Finds a Drum", day 5 is Tembo again but with the whistle, and day 26 has the drum again
  // but with Twiga. The last, day 129, pairs Sungura with the birthday cake.
  const friend = friends[day % friends.length];
  const find = finds[day % finds.length];
  // Only the titles are unique. The description depends on the friend alone, so it comes back
  // every five episodes.
  return [`${friend} Finds a ${find}`, `Whose is it? ${friend} asks everybody, twice.`];
});

/**
 * Like the films without `type`; `titles` adds "series". "Daily Kitchen" is the open series: it
 * has a `groupSize` of 20 and no seasons, and the generated `kitchenEpisodes` are kept outside
 * this list. The markers of "Dark Tides" and "Ward Nine" end at 96 seconds although an episode is
 * said to last 48 or 45 minutes, so they can't be compared with `minutes`. The second season of
 * "Tembo & Friends" takes its 130 episodes from `shortStories`, which therefore has to be defined
 * above.
 */
const series: Omit<Title, 'type'>[] = [
  {
    id: 'dark-tides',
    title: 'Dark Tides',
    year: 2025,
    rating: '16',
    minutes: 48,
    genres: ['Crime', 'Drama'],
    languages: english,
    director: 'Amina Odhiambo',
    cast: ['Zuri Bakari', 'Jonas Tarimo', 'Mzee Bakari'],
    description:
      'Inspector Tatu Omari knows the island’s tides better than its people. When the spring flood leaves a sealed boat on the steps of the town hall, she learns that both keep what they are given, and both give it back.',
    access: 'free',
    markers: { recap: [2, 12], intro: [14, 24], credits: [82, 96] },
    seasons: [
      {
        number: 1,
        episodes: [
          [
            'High Water',
            'A boat without a name is found on the town hall steps, locked from the inside.',
          ],
          [
            'The Pilot’s Chair',
            'The only man who could have steered it has not left his house in nine years.',
          ],
          ['Salt', 'Tatu follows the cargo list and finds her own signature on it.'],
          ['Undertow', 'A witness goes swimming. His clothes are folded too neatly.'],
          [
            'The Lamp Room',
            'Somebody has been keeping the old lighthouse lit, one night in every seven.',
          ],
          [
            'Slack Tide',
            'For twenty minutes nothing moves. It is all the time she needs, or he does.',
          ],
          ['Wreckers', 'The oldest family on the island opens its cellar, and its account books.'],
          ['Six Fathoms', 'The diver brings up the wrong chest and the right question.'],
          ['Lee Shore', 'With the ferry cancelled, suspects and police share one kitchen.'],
          ['The Drowned Bell', 'It rings at low water. Tonight it rings at high.'],
          ['Flotsam', 'Everything that was thrown away comes back with the morning.'],
          ['Spring Flood', 'A year to the day, the water returns for what it left.'],
        ],
      },
      {
        number: 2,
        stream: 'short',
        episodes: [
          ['Landfall', 'Tatu is back from the mainland with a limp, a dog and a new case.'],
          [
            'Red Sky',
            'The weather station has been reporting fair winds for a storm that killed three.',
          ],
          ['The Customs House', 'Forty years of duty stamps, and not one of them genuine.'],
          [
            'Dead Reckoning',
            'Without instruments, without a witness, she works out where he must have been.',
          ],
          ['Riptide', 'The case turns, and takes her sergeant with it.'],
          ['Ghost Net', 'What the fishermen cut loose has been catching things on its own.'],
          ['The Breakwater', 'Someone opened the gate. Someone else closed it.'],
          ['Ebb', 'The sea goes out further than anyone remembers.'],
        ],
      },
    ],
  },
  {
    id: 'daily-kitchen',
    title: 'Daily Kitchen',
    year: 2026,
    rating: 'U',
    minutes: 24,
    genres: ['Food', 'Lifestyle'],
    languages: swahili,
    director: 'Joyce Nyambura',
    cast: ['Mariam Hamisi', 'Chef Dickson Otieno'],
    description:
      'One pot, one market basket, half an hour. Mariam and Dickson cook what the season brings, argue about chilli, and always leave something for the neighbour who just happens to drop in.',
    access: 'free',
    groupSize: 20,
  },
  {
    id: 'signal-hill',
    title: 'Signal Hill',
    year: 2024,
    rating: '12',
    minutes: 51,
    genres: ['Science Fiction', 'Mystery'],
    languages: english,
    director: 'Lena Fischer',
    cast: ['Amara Diallo', 'Paul Kariuki', 'Aino Rauta'],
    description:
      'The mast on the hill has been silent since the war. When it starts to broadcast tomorrow’s news, a village of four hundred has to decide who is allowed to listen.',
    access: 'pack',
    seasons: [
      {
        number: 1,
        episodes: [
          [
            'Carrier Wave',
            'The school radio picks up a weather report for a day that has not happened.',
          ],
          ['Tomorrow, Six O’Clock', 'The baker hears his own name, and closes early.'],
          ['Static', 'Two people hear the same bulletin. They hear different endings.'],
          ['The Relay', 'There is a second mast. It is listening.'],
          ['Dead Air', 'For one day there is no news at all.'],
          ['Sign-Off', 'The last bulletin is addressed to Amara.'],
        ],
      },
    ],
  },
  {
    id: 'mama-zawadi',
    title: 'Mama Zawadi Investigates',
    year: 2023,
    rating: 'PG',
    minutes: 42,
    genres: ['Comedy', 'Crime'],
    languages: swahili,
    director: 'Esther Mbise',
    cast: ['Joyce Nyambura', 'Hassan Mzee', 'David Mutua'],
    description:
      'She sells mangoes, knows everybody’s mother and has never lost an argument. The new police chief has a forensic laboratory. Guess who solves it first.',
    access: 'free',
    seasons: [
      {
        number: 1,
        episodes: [
          ['The Missing Goat', 'The goat is found in an hour. Explaining the goat takes all week.'],
          ['A Wedding and a Half', 'Two grooms, one cake, and somebody has salted the sugar.'],
          ['Mangoes for the Minister', 'A crate goes to the capital with one mango too many.'],
          [
            'The Choir Master’s Alibi',
            'Forty singers swear he was there. None of them could see him.',
          ],
          ['Bus Number Nine', 'Everybody on the bus did it. Mama Zawadi was on the bus.'],
          ['The Laboratory', 'The chief’s new machine accuses the chief.'],
        ],
      },
      {
        number: 2,
        episodes: [
          ['Back at the Stall', 'Somebody has opened a second mango stall. Across the road.'],
          ['The Quiet Neighbour', 'He pays his rent, waters his plants and does not exist.'],
          ['Market Day', 'A pickpocket returns forty wallets, with interest.'],
          ['Auntie’s Ring', 'It was lost in a stew. Six families had seconds.'],
        ],
      },
    ],
  },
  {
    id: 'ward-nine',
    title: 'Ward Nine',
    year: 2022,
    rating: '12',
    minutes: 45,
    genres: ['Drama', 'Medical'],
    languages: english,
    director: 'Fatma Khalfan',
    cast: ['Grace Wanjala', 'Tomás Rivera', 'Salma Idris'],
    description:
      'The night shift of a hospital that was built for half as many people. Twelve beds, one lift, a generator with moods, and the best jokes are told at four in the morning.',
    access: 'free',
    stream: 'sponsored',
    markers: { recap: [2, 12], intro: [14, 24], credits: [82, 96] },
    seasons: [
      {
        number: 1,
        episodes: [
          ['Handover', 'Dr Wanjala’s first night begins with somebody else’s mistake.'],
          ['The Generator', 'The lights go out in the middle of a sentence.'],
          ['Visiting Hours', 'A father who is not on the list brings soup for everyone.'],
          ['Bed Thirteen', 'There are twelve beds on the ward.'],
          ['Four in the Morning', 'A quiet night. Nobody says so aloud.'],
          ['Discharge', 'One patient goes home, one nurse does not come back.'],
        ],
      },
    ],
  },
  {
    id: 'tembo-and-friends',
    title: 'Tembo & Friends',
    year: 2025,
    rating: 'U',
    minutes: 11,
    genres: ['Kids', 'Animation'],
    languages: swahili,
    director: 'Rahul Menon',
    cast: ['Kavya Nair', 'Dickson Otieno'],
    description:
      'Tembo is small for an elephant and big for everything else. With Twiga, who sees far, and Panya, who fits anywhere, there is no puddle too deep and no nap too short.',
    access: 'free',
    seasons: [
      {
        number: 1,
        episodes: [
          ['The Very Big Puddle', 'Is it a puddle or is it a lake? Somebody has to jump in.'],
          ['Twiga Loses Her Spots', 'They were here yesterday. Everyone looks under a leaf.'],
          ['Panya’s Loud Day', 'The smallest friend finds the biggest drum.'],
          ['The Sleepy Sun', 'It does not want to get up. Neither does Tembo.'],
          ['Hide and Seek', 'It is hard to hide behind a tree when you are an elephant.'],
          ['A Present for Grandma', 'Three friends, one ribbon, and it keeps getting longer.'],
          ['The Echo', 'Somebody in the valley says everything twice.'],
          ['Good Night, Stars', 'They count them all. Nearly.'],
        ],
      },
      { number: 2, stream: 'short', picturesOf: 1, episodes: shortStories },
    ],
  },
  {
    id: 'house-of-indigo',
    title: 'House of Indigo',
    year: 2024,
    rating: '12',
    minutes: 54,
    genres: ['Drama', 'History'],
    languages: english,
    director: 'Yusuf Karim',
    cast: ['Rehema Juma', 'Arif Rahman', 'Ana Duarte'],
    description:
      'Zanzibar, 1911. A widow inherits a bankrupt dye works and a recipe that three empires would like to own. Her answer is a blue that nobody has seen before, and a price that nobody has paid.',
    access: 'pack',
    seasons: [
      {
        number: 1,
        episodes: [
          ['The First Vat', 'Forty days of waiting, and the colour is wrong. Then it dries.'],
          ['A Buyer from Bombay', 'He offers twice the price for half the truth.'],
          ['Monsoon Wind', 'The ships leave on Friday, with or without the cloth.'],
          ['Blue Hands', 'You can tell who works for her. So can her enemies.'],
          ['The Recipe', 'Four people know a quarter each. One of them is selling.'],
          ['True Colour', 'The house burns blue.'],
        ],
      },
    ],
  },
  {
    id: 'lantern-rock',
    title: 'Lantern Rock',
    year: 2026,
    rating: '12',
    minutes: 38,
    genres: ['Mystery'],
    languages: english,
    director: 'Asha Mwinyi',
    cast: ['Ruth Achieng', 'Oskar Brandt'],
    description:
      'Two keepers, one lamp and a logbook in a third handwriting. The supply boat comes on Thursdays, if it comes.',
    access: 'rent',
    seasons: [
      {
        number: 1,
        episodes: [
          ['The Third Hand', 'The entry is dated tomorrow, and the ink is still wet.'],
          ['Thursday', 'The boat brings oil, flour and somebody whom nobody has ordered.'],
          ['Wick and Wire', 'The lamp goes out for nine minutes. Nine ships remember it.'],
        ],
      },
      {
        number: 2,
        episodes: [
          ['Fog Signal', 'Something out there answers the horn, one note lower.'],
          ['Relief', 'The new keeper knows the stairs by heart.'],
        ],
      },
    ],
  },
  {
    id: 'backbeat-city',
    title: 'Backbeat City',
    year: 2023,
    rating: '16',
    minutes: 47,
    genres: ['Music', 'Drama'],
    languages: swahili,
    director: 'Marcus Adeyemi',
    cast: ['Asha Mwinyi', 'Victor Salim', 'Lulu Mwangi'],
    description:
      'Five friends, one rehearsal room above a car wash, and a song that the whole city hums without knowing whose it is. Fame arrives before the rent is paid.',
    access: 'free',
    stream: 'described',
    seasons: [
      {
        number: 1,
        episodes: [
          ['Soundcheck', 'The drummer is late, the power is out, the crowd is here.'],
          ['Four Chords', 'It took ten minutes to write and will take ten years to get back.'],
          ['The Remix', 'They hear their song from a passing car. It is not their song.'],
          ['Sold Out', 'The hall is full. So is the contract.'],
          ['B-Side', 'Everybody tells the same night differently.'],
          ['Encore', 'One more, without the microphones.'],
        ],
      },
    ],
  },
];

/** The app recognises sports titles by the part of the id before "_". */
const sports: (Omit<Title, 'type'> & { type?: Title['type']; sport: string })[] = [
  {
    id: 'sports_final-whistle',
    title: 'Final Whistle',
    sport: 'football',
    year: 2025,
    rating: 'U',
    minutes: 90,
    genres: ['Sports', 'Documentary'],
    languages: swahili,
    director: 'Paul Kariuki',
    cast: ['Harbour City FC', 'Lakeside United'],
    description:
      'Ninety minutes that a city still talks about: the derby, the flood lights that failed, and the goal that only half the stadium saw. Told by the people who were on the pitch.',
    access: 'free',
  },
  {
    id: 'sports_mountain-stage',
    title: 'Mountain Stage',
    sport: 'cycling',
    year: 2024,
    rating: 'U',
    minutes: 72,
    genres: ['Sports', 'Adventure'],
    languages: english,
    director: 'Clara Benedetti',
    cast: ['Ruth Achieng', 'Tomás Rivera'],
    description:
      'Twenty-one bends, two thousand metres, one rider who has never seen snow. The hardest day of the tour, from inside the breakaway.',
    access: 'free',
  },
  {
    id: 'sports_counterpunch',
    title: 'Counterpunch',
    sport: 'boxing',
    year: 2023,
    rating: '12',
    minutes: 81,
    genres: ['Sports', 'Drama'],
    languages: english,
    director: 'Kofi Annor',
    cast: ['Salma Idris', 'Ben Okello'],
    description:
      'She learned to box in a container behind the fish market. Tonight she defends a title that nobody thought she could win, against the coach who taught her.',
    access: 'pack',
  },
  {
    id: 'sports_marathon-queens',
    title: 'Marathon Queens',
    sport: 'athletics',
    year: 2025,
    rating: 'U',
    minutes: 68,
    genres: ['Sports', 'Documentary'],
    languages: swahili,
    director: 'Esther Mbise',
    cast: ['Grace Wanjala', 'Halima Sefu'],
    description:
      'Up at four, thirty kilometres before breakfast, children to school, then the second run. Three women from one village train for one start line.',
    access: 'free',
  },
  {
    id: 'sports_court-kings',
    title: 'Court Kings',
    sport: 'basketball',
    type: 'series',
    year: 2024,
    rating: 'PG',
    minutes: 28,
    genres: ['Sports', 'Reality'],
    languages: english,
    director: 'Juma Kibwana',
    cast: ['David Mutua', 'Victor Salim'],
    description:
      'One outdoor court, eight street teams, and a summer in which nobody wants to go home. The winners get new nets. The losers have to hang them.',
    access: 'free',
    seasons: [
      {
        number: 1,
        episodes: [
          ['First to Eleven', 'Eight teams turn up. There is one ball.'],
          ['The Shooter', 'She is fourteen and has not missed since Monday.'],
          ['Rain Delay', 'A wet court, a dry joke, and a very long evening.'],
          ['Game Point', 'The last basket counts double. Nobody wrote down why.'],
        ],
      },
    ],
  },
  {
    id: 'sports_apex',
    title: 'Apex',
    sport: 'motor racing',
    year: 2025,
    rating: 'U',
    minutes: 77,
    genres: ['Sports', 'Action'],
    languages: english,
    director: 'Tariq Nassor',
    cast: ['Lulu Mwangi', 'Oskar Brandt'],
    description:
      'A rally through four countries in a car that was built in a barn. The rivals have helicopters. Lulu has a cousin in every village.',
    access: 'rent',
    isInPacks: true,
  },
];

/**
 * 25 dishes. As in `finds`, each line of the text except the last has to end with "|". The number
 * decides when `kitchenEpisodes` starts to repeat dishes: with fewer than 23, some would come up a
 * third time among the 45 episodes.
 */
const dishes = (
  'Coconut Fish Curry|Pilau for Six|Charred Corn Salad|Ginger Chicken|Chapati from Scratch|' +
  'Smoky Aubergine|Peanut Stew|Lime and Chilli Prawns|Spinach Pancakes|Pumpkin Soup|' +
  'Beef with Tamarind|Rice Pudding with Cardamom|Mango Pickle|Grilled Tilapia|Lentils with Lemon|' +
  'Sweet Potato Cakes|Okra the Crisp Way|Samosas for a Crowd|Banana Bread|Tomato Eggs|' +
  'Goat in One Pot|Cassava Chips|Passion Fruit Tart|Cabbage that Sings|Octopus Salad'
).split('|');
/**
 * Added to a dish when it comes up again, so that the second episode gets another title than the
 * first. The two alternate with the index of the episode.
 */
const occasions = ['for a Weeknight', 'on a Budget'];

/** 45 episodes, so that there are more than two groups of 20. */
export const kitchenEpisodes: Episode[] = Array.from({ length: 45 }, (_, index) => {
  // The remainder is always a valid index, so the empty string is never used; it is there for the
  // compiler, which may count an indexed entry as possibly undefined.
  const dish = dishes[index % dishes.length] ?? '';
  // How often the whole list has been used up: 0 for the indexes 0 to 24, and 1 for 25 to 44.
  const again = Math.floor(index / dishes.length);
  // Index 0 is "Coconut Fish Curry". Index 25 has the same dish, and as 25 is odd it becomes
  // "Coconut Fish Curry on a Budget"; index 26 gets "for a Weeknight". No dish comes up more than
  // twice, so the titles are unique. The description uses the dish without the addition and is
  // therefore the same in both episodes.
  return [
    again ? `${dish} ${occasions[index % 2]}` : dish,
    `${dish}, with what the market had this morning. Dickson wants more chilli; Mariam has hidden it.`,
  ];
});

/**
 * Films come first, then series, then sports, each in the order of its list. `type` is written
 * after the spread, so it is set whatever the entry contains. Sports count as films unless they
 * say otherwise, which only "Court Kings" does. The objects are new, but lists inside them, such
 * as languages and seasons, are shared with the entries above. This is built once, when the module
 * loads.
 */
export const titles: Title[] = [
  ...films.map((film): Title => ({ ...film, type: 'movies' })),
  ...series.map((one): Title => ({ ...one, type: 'series' })),
  ...sports.map((one): Title => ({ ...one, type: one.type ?? 'movies' })),
];

/**
 * Compares the whole id, including upper and lower case, and goes through the list from the start.
 * An unknown id gives undefined, which callers have to handle. Sports need their prefix:
 * "sports_apex" is found, "apex" is not.
 */
export const findTitle = (id: string) => titles.find((title) => title.id === id);
