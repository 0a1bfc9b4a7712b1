/*
 * Defines the pages as ordered lists of rails, and finds single rails by their id. Titles are
 * selected for most rails when the module loads, while `items` builds the cards for each call,
 * because they depend on the device, the language and the programmes on air. `sportPage` puts
 * together a page for one sport from the same helpers and shared rails. The constants are
 * evaluated from top to bottom, so a rail has to be declared above the pages that contain it.
 */
import { isTelevision } from '../platform';
import { said } from '../platform/languages';
import type { Call } from '../routes';
import { channels, radioStations, televisionChannels } from './channels';
import { channelItem, heroItem, onAirItems, railItem, trailerItem } from './items';
import { inOrder } from './order';
import { type Title, titles } from './titles';

/** The rails of each page, from top to bottom. */

export type Rail = {
  /**
   * `findRail` returns the first rail with a given id, so rails with different content need
   * different ids.
   */
  id: string;
  /** In English. `said` translates it. */
  title: string;
  railType: string;
  orientation?: 'PORTRAIT' | 'LANDSCAPE' | 'CIRCULAR';
  cardSize?: 'REGULAR' | 'LARGE';
  /** A function, because the programmes on air change. */
  items?: (call: Call) => object[];
  /** Any other field is sent unchanged. */
  [field: string]: unknown;
};

/**
 * Keeps the order of the ids. An id without a title is dropped silently, so a misspelt one makes
 * the rail shorter instead of causing an error.
 */
const chosen = (...ids: string[]) =>
  ids.flatMap((id) => titles.find((title) => title.id === id) ?? []);
/**
 * Sports titles are left out of `films` and `series`, and have their own list in `sports`.
 */
const films = titles.filter(({ type, sport }) => type === 'movies' && !sport);
const series = titles.filter(({ type, sport }) => type === 'series' && !sport);
const sports = titles.filter(({ sport }) => sport);
/**
 * A title needs just one of the genres. Sports titles are not excluded here.
 */
const ofGenre = (...genres: string[]) =>
  titles.filter((title) => title.genres.some((genre) => genres.includes(genre)));

/**
 * `fields` is spread last, so it can replace any default, even `items`. Rails that do so pass an
 * empty `content`, since nothing reads it then.
 */
const rail = (id: string, title: string, content: Title[], fields: Partial<Rail> = {}): Rail => ({
  id,
  title,
  railType: 'RAIL',
  orientation: 'LANDSCAPE',
  // Sorting happens for each call, by the `sort` of the request. Without a known order, the titles
  // stay as `content` lists them.
  items: (call) => inOrder(content, call.query.sort).map((title) => railItem(title, call)),
  ...fields,
});

/**
 * `as const` keeps the literal type. As a plain string, the value wouldn't fit the `orientation`
 * of a `Rail`.
 */
const portrait = { orientation: 'PORTRAIT' } as const;
const large = { cardSize: 'LARGE' } as const;

const hero = (id: string, ...ids: string[]): Rail => ({
  id,
  title: 'Highlights',
  railType: 'HERO_BANNER',
  // The slides follow the order of the ids, whatever `sort` the request contains.
  items: (call) => chosen(...ids).map((title) => heroItem(title, call)),
  autoScroll: true,
  scrollingTime: 6,
});

/** Rails that the recommendation engine fills for signed-in viewers. */
const engineRail = (
  id: string,
  railType: string,
  title: string,
  content: Title[],
  contentType = '',
): Rail =>
  rail(id, title, content, {
    ...portrait,
    railType,
    railCategory: 'SYSTEM_GENERATED',
    isRecommended: true,
    contentType,
  });

const genreStrip: Rail = {
  id: 'genres',
  title: 'Browse by Mood',
  railType: 'GENRE',
  // Only the title is translated. The file name comes from the English genre, so "Drama" leads to
  // `drama.webp` in every language.
  items: (call) =>
    ['Drama', 'Thriller', 'Comedy', 'Romance', 'Adventure', 'Documentary', 'Music', 'Kids'].map(
      (genre) => ({
        title: said(genre, call),
        content: { coverImage: `pictures/genres/${genre.toLowerCase()}.webp` },
      }),
    ),
};

/**
 * Returns a function, so that the language and the device are read from the call. Televisions get
 * the item of the title with an additional picture, and other devices get a banner with a link.
 */
const banner = (id: string, bannerTitle: string, link: string) => (call: Call) => {
  // The last part of the link has to be the id of an existing title:
  // 'series/Dark-Tides/dark-tides' gives 'dark-tides'. The cast means that the compiler won't
  // notice an id that isn't there.
  const title = chosen(link.split('/').at(-1) ?? '')[0] as Title;
  return isTelevision(call)
    ? {
        ...railItem(title, call),
        promotionalCustomContent: { promotionalTVImage: `pictures/banners/${id}-television.webp` },
      }
    : {
        id,
        bannerTitle: said(bannerTitle, call),
        redirectionType: 'INTERNAL_URL',
        redirectionUrl: `https://www.mivo.example/details/${link}`,
        smallScreenImageUrl: `pictures/banners/${id}.webp`,
        largeScreenImageUrl: `pictures/banners/${id}-wide.webp`,
      };
};

const promotions: Rail = {
  id: 'promotions',
  title: 'Not to be missed',
  railType: 'PROMOTIONAL_BANNER',
  redirectionType: 'INTERNAL_URL',
  autoScroll: true,
  scrollingTime: 5,
  items: (call) =>
    [
      banner('new-tides', 'Dark Tides: the new season', 'series/Dark-Tides/dark-tides'),
      banner('film-night', 'Film night by the water', 'movies/Harbour-Lights/harbour-lights'),
    ].map((item) => item(call)),
};

const onNow: Rail = {
  id: 'on-now',
  title: 'On Now',
  railType: 'RAIL',
  liveType: 'EPG',
  orientation: 'LANDSCAPE',
  cardSize: 'LARGE',
  // Takes the first four channels and then every fourth, so the indexes 0, 1, 2, 3, 4, 8, 12 and
  // so on. A channel with a gap in its guide adds no card.
  items: (call) =>
    televisionChannels
      .filter((_, index) => index < 4 || index % 4 === 0)
      .flatMap((channel) => onAirItems(channel, call)),
};

const channelRail: Rail = {
  id: 'channels',
  title: 'Channels',
  railType: 'CHANNEL_RAIL',
  orientation: 'CIRCULAR',
  cardSize: 'LARGE',
  items: (call) => televisionChannels.map((channel) => channelItem(channel, call)),
};

/**
 * Has no `items`, like `myChannels` and `continueWatching`, so code that reads a rail has to allow
 * for the function being absent.
 */
const favourites: Rail = {
  id: 'my-list',
  title: 'My List',
  railType: 'FAVOURITE',
  orientation: 'LANDSCAPE',
};

/** Only televisions show it. */
const myChannels: Rail = {
  id: 'my-channels',
  title: 'My Channels',
  railType: 'LIVE_FAVOURITE',
  orientation: 'LANDSCAPE',
};

const continueWatching: Rail = {
  id: 'continue-watching',
  title: 'Continue Watching',
  railType: 'CONTINUE_WATCHING',
  // The app ignores this and shows landscape cards, which have room for a progress bar.
  orientation: 'PORTRAIT',
};

/**
 * Several titles can share a sport, so the set keeps one of each. The id is the name with its
 * first space turned into a hyphen and its capitals kept. It also names the icon and selects the
 * page in `sportPage`.
 */
const sportCategories = [...new Set(sports.flatMap(({ sport }) => sport ?? []))].map((sport) => ({
  id: sport.replace(' ', '-'),
  title: sport,
}));

const categoryStrip: Rail = {
  id: 'sport-categories',
  title: 'Sports',
  railType: 'RAIL',
  contentSubType: 'Sports Category',
  items: (call) =>
    sportCategories.map(({ id, title: sport }) => {
      // The translation is only for display. `id` and the icon still come from the English name,
      // so they are the same in every language.
      const title = said(sport, call);
      const icon = `pictures/icons/${id}.svg`;
      return isTelevision(call)
        ? { id: `entry-${id}`, content: { id, name: title, posterImage: icon } }
        : { id, title, thumbnailImage: icon };
    }),
};

/**
 * Goes through all `channels` rather than only `televisionChannels`, and keeps those whose first
 * genre is Sports. A channel with Sports in second place is left out.
 */
const sportsChannel = rail('sports-live', 'Live Now', [], {
  liveType: 'EPG',
  cardSize: 'LARGE',
  items: (call) =>
    channels
      .filter(({ genres }) => genres[0] === 'Sports')
      .flatMap((channel) => onAirItems(channel, call)),
});

const comedies = rail('204', 'A Good Laugh', ofGenre('Comedy'));
const families = rail(
  'families',
  'For the Whole Family',
  ofGenre('Family', 'Kids', 'Nature', 'Food'),
  portrait,
);
const trueStories = rail('true-stories', 'True Stories', ofGenre('Documentary', 'History'));
const edgeOfSeat = rail(
  'edge-of-seat',
  'Edge of Your Seat',
  ofGenre('Thriller', 'Crime', 'Horror'),
  portrait,
);
const dreams = rail(
  'other-worlds',
  'Other Worlds',
  ofGenre('Science Fiction', 'Fantasy'),
  portrait,
);
const musicNights = rail('music-nights', 'Turn It Up', ofGenre('Music'));
const loveStories = rail('love-stories', 'Two Hearts, One Umbrella', ofGenre('Romance'), portrait);
const adventures = rail('adventures', 'The Long Way Round', ofGenre('Adventure', 'Action'));
/**
 * Sorted once at loading, so the newest films come first unless the request asks for another
 * order.
 */
const newFilms = rail('new-films', 'New Films', inOrder(films, 'NEWEST'), portrait);
const allSeries = rail('all-series', 'Series to Stay Up For', series, large);
const sportsStories = rail('sports-stories', 'Stories from the Field', sports);
const mysteries = rail('mysteries', 'Who Was It?', ofGenre('Mystery'), portrait);

const topFilms = engineRail('top-films', 'TOP_20_MOVIES', 'Top 20 Films', films, 'movies');
const topSeries = engineRail('top-series', 'TOP_20_SERIES', 'Top 20 Series', series, 'series');

/**
 * The picture fields aren't declared in `Rail`. They pass through its index signature.
 */
const seaNights = rail(
  'sea-nights',
  'Nights by the Sea',
  chosen('harbour-lights', 'dark-tides', 'night-ferry', 'deep-blue-giants', 'beneath-the-lagoon'),
  {
    smallScreenImageUrl: 'pictures/themes/sea-nights.webp',
    largeScreenImageUrl: 'pictures/themes/sea-nights-wide.webp',
    largeThemeImage: 'pictures/themes/sea-nights-television.webp',
  },
);

/**
 * Replaces the default `items`, because the cards need `trailerItem`. The `sort` of a request
 * therefore has no effect on this rail.
 */
const trailers = rail('trailers', 'Trailers', [], {
  items: (call) =>
    films.filter(({ year }) => year >= 2024).map((title) => trailerItem(title, call)),
});

/**
 * Pages share rail objects: `continueWatching` is on both home and sports, so a change to it shows
 * on both. In 'long-page', each rail starts seven titles after the one before and wraps around at
 * the end of `titles`, so neighbouring rails overlap but don't begin alike.
 */
export const pages: Record<string, Rail[]> = {
  home: [
    hero(
      'home-highlights',
      'harbour-lights',
      'dark-tides',
      'glass-mountain',
      'savannah-dawn',
      'night-ferry',
    ),
    continueWatching,
    newFilms,
    onNow,
    topFilms,
    favourites,
    allSeries,
    promotions,
    engineRail('for-you', 'GENERIC_BASED', 'Picked for You', titles),
    genreStrip,
    edgeOfSeat,
    channelRail,
    families,
    seaNights,
    topSeries,
    trueStories,
    engineRail(
      'in-swahili',
      'LANGUAGE_BASED',
      'In Swahili',
      titles.filter(({ languages }) => languages[0] === 'Swahili'),
    ),
    comedies,
    loveStories,
    musicNights,
    engineRail('by-genre', 'GENRE_BASED', 'Because You Like Drama', ofGenre('Drama')),
    adventures,
    sportsStories,
  ],
  movies: [
    hero(
      'film-highlights',
      'red-dust-highway',
      'orbit-nine',
      'long-rains',
      'paper-lanterns',
      'north-of-winter',
    ),
    newFilms,
    topFilms,
    trailers,
    mysteries,
    comedies,
    dreams,
    adventures,
    loveStories,
    genreStrip,
    trueStories,
    families,
  ],
  series: [
    hero('series-highlights', 'dark-tides', 'signal-hill', 'house-of-indigo', 'tembo-and-friends'),
    allSeries,
    topSeries,
    rail(
      'crime-series',
      'On the Case',
      series.filter(({ genres }) => genres.includes('Crime')),
      large,
    ),
    rail(
      'drama-series',
      'Stay a While',
      series.filter(({ genres }) => genres.includes('Drama')),
      portrait,
    ),
    rail(
      'light-series',
      'Something Light',
      chosen('daily-kitchen', 'mama-zawadi', 'tembo-and-friends', 'sports_court-kings'),
    ),
  ],
  sports: [
    hero('sports-highlights', 'sports_final-whistle', 'sports_mountain-stage', 'sports_apex'),
    categoryStrip,
    continueWatching,
    sportsChannel,
    sportsStories,
    rail('sports-portrait', 'Champions', sports, portrait),
  ],
  live: [onNow, channelRail, sportsStories, musicNights, trueStories],
  radio: [
    {
      id: 'stations',
      title: 'Stations',
      railType: 'CHANNEL_RAIL',
      // The stations themselves come from the radio service.
      items: () => radioStations.map(({ id }) => ({ id })),
    },
  ],
  /** A page with as many rails and items as possible, for measuring scrolling. No tab opens it. */
  'long-page': Array.from({ length: 30 }, (_, index) =>
    rail(
      `long-${index + 1}`,
      `Rail ${index + 1}`,
      Array.from(
        { length: 20 },
        (_, place) => titles[(index * 7 + place) % titles.length] as Title,
      ),
      index % 2 ? {} : portrait,
    ),
  ),
};

/** Returns the page of one sport, with a rail that opens the other sports. */
export const sportPage = (category: string): Rail[] | undefined => {
  // Turns the id back into the name of the sport, since titles store the name and not the id. An
  // unknown category ends in undefined, which callers have to handle.
  const sport = sportCategories.find(({ id }) => id === category)?.title;
  if (!sport) return undefined;
  const own = sports.filter((title) => title.sport === sport);
  // Rails with content of their own carry the category in their id, so that `findRail` can tell
  // the sports apart. The rails in between are the same objects for every sport.
  return [
    hero(`${category}-highlights`, ...own.map(({ id }) => id)),
    categoryStrip,
    sportsChannel,
    myChannels,
    rail(`${category}-stories`, 'In This Sport', own, large),
    rail(
      `${category}-more`,
      'More Sports',
      sports.filter((title) => title.sport !== sport),
    ),
  ];
};

/** Rails that are on no page. The app fetches them by these ids. */
const hiddenRails = [
  rail('recommended', 'More Like This', films),
  rail('sports-recommended', 'Recommended Sports', sports),
  rail('66a0a45890199226da34f1a5', 'More Like This', films),
  rail('66d5aaf3b6b77329c550b864', 'More Like This', series),
];

/**
 * The page of each sport is built once here, so that its rails can be found by id too. Shared
 * rails occur several times in this list, which doesn't matter because each occurrence is the same
 * object.
 */
const allRails = [
  ...Object.values(pages).flat(),
  ...sportCategories.flatMap(({ id }) => sportPage(id) ?? []),
  ...hiddenRails,
];

/**
 * Returns undefined for an unknown id.
 */
export const findRail = (id: string) => allRails.find((one) => one.id === id);
