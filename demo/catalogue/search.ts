/*
 * Answers the search box, the search page, its filters and the list of similar titles. Typed text
 * and catalogue text go through the same folding into plain words, then each typed word is scored
 * against the words of an item, and items with a score are sorted by it. The search page adds
 * filters, groups and pages on top of that. The names in the filter list are also the values that
 * the search page compares with, so both have to change together.
 */
import type { ControlState } from '../controlState';
import { isTelevision } from '../platform';
import { said } from '../platform/languages';
import { type Call, get, ok, plain, post } from '../routes';
import type { Channel } from './channel';
import { channels, televisionChannels } from './channels';
import { allEpisodes } from './contents';
import { showingsBetween } from './guide';
import { channelSearchItem, episodeSearchItem, searchItem, showingSearchItem } from './items';
import { inOrder } from './order';
import { pageOf } from './paging';
import { asPromised, cutForTelevision } from './televisionFields';
import { type Title, titles } from './titles';

/**
 * Splits accented letters into a letter and its marks, then removes the marks, so "é" is found as
 * "e". Apostrophes of both kinds vanish, too, which makes "Coach’s" one word, "coachs", instead of
 * "coach" and "s".
 */
const fold = (text: string) =>
  text
    .toLowerCase()
    .normalize('NFD')
    .replace(/[\u0300-\u036f’']/g, '');

/**
 * Folding has to come first, because the split treats anything but a-z and 0-9 as a gap and would
 * cut a word at an accented letter. Text with no such letters or digits gives an empty list.
 */
const wordsOf = (text: string) =>
  fold(text)
    .split(/[^a-z0-9]+/)
    .filter(Boolean);

/**
 * Returns how many letters have to be changed, added, removed or swapped. Stops counting if the lengths differ by more
 * than 2.
 */
const typos = (typed: string, word: string) => {
  // 3 is more than the callers ever allow, so the exact number doesn't matter here.
  if (Math.abs(typed.length - word.length) > 2) return 3;
  // Three rows of the usual table of edit distances are enough. `before` is the row two letters
  // back, which is needed for swaps only.
  let before: number[] = [];
  // The first row compares with nothing typed: reaching the first n letters of the word takes n
  // additions.
  let row = Array.from({ length: word.length + 1 }, (_, index) => index);
  for (let i = 1; i <= typed.length; i += 1) {
    const next = [i];
    for (let j = 1; j <= word.length; j += 1) {
      const cost = typed[i - 1] === word[j - 1] ? 0 : 1;
      // The cheapest of three ways: drop the typed letter, add the letter of the word, or put one
      // in place of the other, which is free if they are equal.
      let best = Math.min((row[j] ?? 9) + 1, (next[j - 1] ?? 9) + 1, (row[j - 1] ?? 9) + cost);
      // Two neighbouring letters in the wrong order count as one typo instead of two. "tset" is 1
      // away from "test": at the third letter, the row two back holds 0 for the shared "t", and
      // the swap adds 1.
      if (i > 1 && j > 1 && typed[i - 1] === word[j - 2] && typed[i - 2] === word[j - 1]) {
        best = Math.min(best, (before[j - 2] ?? 9) + 1);
      }
      next.push(best);
    }
    before = row;
    row = next;
  }
  return row[word.length] ?? 9;
};

const wordScore = (typed: string, word: string) => {
  if (word === typed) return 4;
  if (word.startsWith(typed)) return 3;
  // Short words get no tolerance, because one changed letter easily makes another word. From 4
  // letters one typo is allowed, from 8 letters two.
  const allowed = typed.length >= 8 ? 2 : typed.length >= 4 ? 1 : 0;
  if (allowed && typos(typed, word) <= allowed) return 2;
  // The viewer may not have typed the whole word yet.
  return allowed && typos(typed, word.slice(0, typed.length)) <= 1 ? 1 : 0;
};

/** Returns 0 unless every typed word is found. Matches in the title count more than those in other fields. */
const match = (typed: string[], title: string, about: string[] = []) => {
  // The weakest match in a title gives 10 and the best one elsewhere 4, so for a single word a
  // title always wins.
  const places = [
    { words: wordsOf(title), weight: 10 },
    { words: wordsOf(about.join(' ')), weight: 1 },
  ];
  let total = 0;
  for (const one of typed) {
    // The 0 is needed for items without words, as `Math.max()` of nothing is -Infinity.
    const best = Math.max(
      0,
      ...places.flatMap(({ words, weight }) => words.map((word) => wordScore(one, word) * weight)),
    );
    // One word without a match rules out the item, however well the others fit. "deep giants"
    // gives 40 + 40 for "Deep Blue Giants", but "deep zebra" gives 0.
    if (best === 0) return 0;
    total += best;
  }
  return total;
};

/**
 * Sorting is stable, so items with equal scores stay in the order of the list.
 */
const search = <Item>(items: Item[], score: (item: Item) => number) =>
  items
    .map((item) => ({ item, score: score(item) }))
    .filter((found) => found.score > 0)
    .sort((a, b) => b.score - a.score)
    .map(({ item }) => item);

/** Genres and sports can be searched for in English and in the language of the request. */
const inBothLanguages = (kinds: string[], call: Call) =>
  kinds.flatMap((kind) => [kind, said(kind, call)]);

const titleScore = (typed: string[], call: Call) => (title: Title) => {
  const kinds = inBothLanguages([...title.genres, title.sport ?? ''], call);
  return match(typed, title.title, [...kinds, ...title.cast, title.director]);
};

/** The television app has no page for radio stations. */
const channelsFor = (call: Call) => (isTelevision(call) ? televisionChannels : channels);

/** The search services send their data without the usual envelope. */
const bare = (body: object) => plain(JSON.stringify(body), 'application/json; charset=utf-8');

const suggest = (call: Call) => {
  const { query } = call;
  const typed = wordsOf(query.searchTerm ?? '');
  // Titles come before channels whatever their scores, so with six or more matching titles the
  // first page has no channel.
  const found = typed.length
    ? [
        ...search(titles, titleScore(typed, call)).map(searchItem),
        ...search(channelsFor(call), ({ title }) => match(typed, title)).map(channelSearchItem),
      ]
    : [];
  const suggestions = pageOf(found, query, 6);
  return bare(isTelevision(call) ? suggestions.map(({ title }) => ({ title })) : suggestions);
};

/**
 * Accepts a list, a single value or nothing. A missing value becomes an empty text and is filtered
 * out, so the result is an empty list.
 */
const listIn = (value: unknown) =>
  (Array.isArray(value) ? value : [value]).map((one) => String(one ?? '')).filter(Boolean);

/**
 * An unknown or missing promotion has no entry here, which leaves the price unfiltered.
 */
const accessByPromotion: Record<string, string> = { FREE: 'free', PREMIUM: 'pack', RENT: 'rent' };

/** Returns the programmes of the next 24 hours. Of repeated ones, only the first showing is listed. */
const nextShowings = (channel: Channel, control: ControlState) => {
  const showings = showingsBetween(channel, Date.now(), Date.now() + 24 * 3_600_000, control);
  // A map keeps the last value for a key. Going backwards makes that the earliest showing of each
  // title.
  const byTitle = new Map(showings.reverse().map((showing) => [showing.title, showing]));
  return [...byTitle.values()].map((showing) => ({ channel, showing }));
};

const searchAll = (call: Call) => {
  const { body, state } = call;
  const query = String(body.searchQuery ?? '').trim();
  // The app sends "a" when filters alone are to decide.
  const isAnything = ['', 'a'].includes(query.toLowerCase());
  const typed = isAnything ? [] : wordsOf(query);
  const genres = listIn(body.genres);
  const languages = listIn(body.languages);
  const kinds = listIn(body.contentType).filter((kind) => kind !== 'ALL');
  const access = accessByPromotion[listIn(body.promotionType)[0] ?? ''];
  // The chosen types don't count as a filter here. They only decide which groups are sent.
  const isFiltered = genres.length > 0 || languages.length > 0 || access !== undefined;

  // Values within one filter are alternatives, but the filters must all fit. Genres are compared
  // in capitals, because that is how `filters` names them.
  const fits = (title: Title) =>
    (genres.length === 0 || title.genres.some((genre) => genres.includes(genre.toUpperCase()))) &&
    (languages.length === 0 || title.languages.some((language) => languages.includes(language))) &&
    (!access || title.access === access);
  const found = inOrder(
    (isAnything ? titles : search(titles, titleScore(typed, call))).filter(fits),
    String(body.sortBy ?? ''),
  );
  // Genre, language and price are checked for titles only. Once one is set, episodes, channels and
  // showings are left out instead of being sent unfiltered.
  const others = isFiltered ? [] : typed;
  const episodes = others.length
    ? search(allEpisodes, ({ episode }) => match(others, episode[0]))
    : [];
  const live = others.length
    ? search(channelsFor(call), ({ title, genres: kinds }) =>
        match(others, title, inBothLanguages(kinds, call)),
      )
    : [];
  const showings = others.length
    ? search(
        televisionChannels.flatMap((channel) => nextShowings(channel, state.control)),
        ({ showing }) => match(others, showing.title),
      )
    : [];

  const groups = {
    MOVIES: found.filter(({ type }) => type === 'movies').map(searchItem),
    SERIES: found.filter(({ type }) => type === 'series').map(searchItem),
    EPISODES: episodes.map(episodeSearchItem),
    'LIVE TV': [
      ...live.map(channelSearchItem),
      ...showings.map(({ channel, showing }) => showingSearchItem(channel, showing)),
    ],
  };

  // Compares titles alone, so a group found through its cast gets 0. Without typed words each
  // group gets 0 and the order of `groups` stays. Empty groups are removed before, as they would
  // give -Infinity.
  const closest = (items: { title: string }[]) =>
    Math.max(...items.map(({ title }) => match(typed, title)));

  // A size that is missing, 0 or not a number becomes 20. Page 2 of a phone is then page 1 here,
  // items 20 to 39. `count` is still the number in the whole group.
  const size = Number(body.size) || 20;
  // The number of the first page is 0 for televisions, and 1 for phones.
  const page = Math.max(0, (Number(body.pageNumber) || 0) - (isTelevision(call) ? 0 : 1));
  return bare({
    data: Object.fromEntries(
      Object.entries(groups)
        .filter(([name, items]) => items.length > 0 && (!kinds.length || kinds.includes(name)))
        // The app first shows the first group, so that has to be the group with the closest match.
        .sort(([, one], [, other]) => closest(other) - closest(one))
        .map(([name, items]) => [
          name,
          {
            count: items.length,
            contents: items
              .slice(page * size, (page + 1) * size)
              .map((item: object) => asPromised(call, 'searchResult', item)),
          },
        ]),
    ),
  });
};

const option = (name: string, label = name) => ({ name, label });
/**
 * Removes repeated values before sorting, as the same genre or language occurs in many titles.
 */
const distinct = (values: string[]) => [...new Set(values)].sort().map((value) => option(value));

const filters = [
  {
    name: 'sortBy',
    label: 'Sort By',
    isMulti: false,
    filters: [
      option('RELEVANCE', 'Best Match'),
      option('LATEST', 'Newest'),
      option('A_TO_Z', 'A to Z'),
    ],
  },
  {
    name: 'contentType',
    label: 'Type',
    isMulti: true,
    filters: [
      option('MOVIES', 'Films'),
      option('SERIES', 'Series'),
      option('EPISODES', 'Episodes'),
      option('LIVE TV', 'Live TV'),
    ],
  },
  {
    name: 'genres',
    label: 'Genre',
    isMulti: true,
    filters: distinct(titles.flatMap(({ genres }) => genres)).map(({ name, label }) => ({
      name: name.toUpperCase(),
      label,
    })),
  },
  {
    name: 'languages',
    label: 'Language',
    isMulti: true,
    filters: distinct(titles.flatMap(({ languages }) => languages)),
  },
  {
    name: 'promotionType',
    label: 'Price',
    isMulti: false,
    filters: [option('FREE', 'Free'), option('PREMIUM', 'In a Pack'), option('RENT', 'To Rent')],
  },
];

/** Translates the labels of the filters. Their names stay the same, because the app sends them back. */
const showFilters = (call: Call) => {
  // Works for groups and for their options, as it only needs a label and copies the rest. The
  // shared list is left unchanged for the next request.
  const named = <Item extends { label: string }>(item: Item) => ({
    ...item,
    label: said(item.label, call),
  });
  return ok({
    filters: filters.map((group) => ({ ...named(group), filters: group.filters.map(named) })),
  });
};

/** Finds titles like another one for televisions, by genres that are separated by commas. */
const searchByGenre = (call: Call) => {
  // Genres are compared as the catalogue writes them, not in capitals as on the search page.
  // Without the parameter nothing is found.
  const genres = call.query.search?.split(',') ?? [];
  const found = titles.filter((title) => title.genres.some((genre) => genres.includes(genre)));
  return ok(found.map((title) => cutForTelevision('similarTitle', searchItem(title))));
};

export const searchRoutes = [
  get('gateway/api-provider/v1/search', searchByGenre),
  get('custom-search/search/filters', showFilters),
  post('custom-search/autocomplete/search', suggest),
  post('custom-search/search/global-content-search', searchAll),
];
