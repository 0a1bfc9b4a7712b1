/*
 * Checks which page `openContent` opens for items, banners and links, and what guests have to do
 * first. Navigation and the subscription flow are mocks, so the results are their recorded calls.
 * The store is real: each test starts with a signed-in viewer, and the tests for guests sign out
 * before they open anything.
 */
import { handleSubscriptionEntryFlow } from '#/flows/subscription';
import { navigationRef, openPage } from '#/navigation/navigationRef';
import { toRailItem } from '#/services/readers/railItem';
import { store } from '#/store';
import { setSignInData } from '#/store/auth';
import { openContent } from './openContent';

jest.mock('#/navigation/navigationRef', () => ({
  openPage: jest.fn(),
  navigationRef: {
    // Without a route and a state, the mock looks like a navigator that isn't mounted yet.
    getCurrentRoute: () => undefined,
    getRootState: () => undefined,
    dispatch: jest.fn(),
  },
}));
jest.mock('#/flows/subscription', () => ({ handleSubscriptionEntryFlow: jest.fn() }));

/**
 * Without a token the data is undefined, so `signIn()` makes the viewer a guest.
 */
const signIn = (accessToken?: string) =>
  store.dispatch(
    setSignInData({ data: accessToken ? { tokenDetails: { accessToken } } : undefined }),
  );

/**
 * Used both as an item itself and inside `contentEditorial`, the form in which continue watching
 * sends it.
 */
const episode = { id: 'e', seriesId: 's', seasonId: 'x' };

const banner = { id: 'b', contentType: 'CUSTOM_BANNER', redirectionType: 'INTERNAL_URL' };

beforeEach(() => {
  // Some tests compare the whole list of calls or expect none, so calls of earlier tests must not
  // remain.
  jest.mocked(openPage).mockClear();
  signIn('token');
});

// Each row has a name, the item as a service sends it, the route and the parameters that matter.
// The same field can mean different things: for a season `id` is the season and `contentId` the
// series, but for an episode in search results `id` is the series. Values are converted too: the
// film id 7 becomes '7', and the episode number '3' becomes 3.
test.each([
  [
    'a season',
    { id: 'x', contentId: 's', contentType: 'series' },
    'DetailsPage',
    { contentId: 's', contentType: 'series', seasonId: 'x' },
  ],
  [
    'a season of a television’s rail',
    { id: 'x', seriesId: 's', contentType: 'SEASON' },
    'DetailsPage',
    { contentId: 's', contentType: 'series', seasonId: 'x' },
  ],
  [
    'an episode',
    { ...episode, contentType: 'tv_show' },
    'DetailsPage',
    { contentId: 's', contentType: 'series', seasonId: 'x', episodeId: 'e' },
  ],
  [
    'an episode in continue watching',
    { contentEditorial: { ...episode, contentType: 'TV_SHOW', watchDuration: 40 }, progress: 30 },
    'DetailsPage',
    { contentId: 's', contentType: 'series', episodeId: 'e', watchDuration: 40 },
  ],
  [
    'an episode in search results',
    { id: 's', contentType: 'EPISODE', seasonNumber: 2, episodeNumber: '3' },
    'DetailsPage',
    { contentId: 's', contentType: 'series', seasonNumber: 2, episodeNumber: 3 },
  ],
  ...['MOVIES', 'MOVIE', 'movies'].map(
    (contentType) =>
      [
        `a film of the type ${contentType}`,
        { id: 7, contentType },
        'DetailsPage',
        { contentId: '7', contentType: 'movies' },
      ] as const,
  ),
  [
    'a channel with its current programme',
    { id: 'c', contentId: 'other', contentType: 'channel', content: { currentEpg: {} } },
    'LiveDetails',
    { contentId: 'c', contentType: 'channel' },
  ],
  [
    'a channel of the viewer’s list',
    { id: 'c', contentType: 'LIVE TV' },
    'LiveDetails',
    { contentId: 'c', contentType: 'channel' },
  ],
  [
    'a programme in search results',
    { id: 'p', channelId: 'c', contentType: 'EPG' },
    'LiveDetails',
    { contentId: 'c', eventId: 'p', contentType: 'channel' },
  ],
  [
    'a sport in search results',
    { id: 'boxing', categoryId: 'sports', contentType: 'PAGE_CATEGORY' },
    'sports',
    { linkToPage: 'boxing', categoryId: 'sports' },
  ],
  [
    'a page in a television’s rail of titles',
    { id: 'boxing', contentType: 'MOVIE', editorialType: 'Page' },
    'sports',
    { linkToPage: 'boxing', categoryId: 'home' },
  ],
] as const)('opens the page for %s', (_, sent, route, params) => {
  // The category passed here is only a fallback: the sport keeps its own 'sports', while the page
  // in a television's rail, which has none, gets 'home'.
  openContent(toRailItem(sent), { categoryId: 'home' });
  expect(openPage).toHaveBeenCalledWith(route, expect.objectContaining(params));
});

const film = { id: 'f', contentType: 'movies' };
const channel = { id: 'c', contentType: 'channel' };
/**
 * The encoded `%3D` shows that the query is split before it is decoded: `code=a%3Db` has to arrive
 * as 'a=b'.
 */
const plansUrl = 'https://mivo.example/user/subscriptions?source=home&code=a%3Db';

test('guests can open films, and with `liveForGuests` also channels', () => {
  signIn();
  openContent(film);
  // Without the option, a guest would be sent to the sign-in page, as the 'watch live' case below
  // shows.
  openContent(channel, { liveForGuests: true });
  expect(jest.mocked(openPage).mock.calls.map(([route]) => route)).toEqual([
    'DetailsPage',
    'LiveDetails',
  ]);
});

// The last column is the part of the stored intention that `followIntention` needs later: a page
// to open, or the plans to request.
test.each([
  [
    'play',
    { ...film, fromHeroBanner: true },
    { page: { name: 'DetailsPage', params: { contentId: 'f', plays: true } } },
  ],
  ['watch live', channel, { page: { name: 'LiveDetails', params: { contentId: 'c' } } }],
  [
    'subscribe',
    { ...banner, redirectionUrl: plansUrl },
    { plans: { entry: { tvodSource: 'home' }, query: { source: 'home', code: 'a=b' } } },
  ],
])(
  'guests sign in before they %s, and the app continues with it afterwards',
  (_, content, intention) => {
    // `beforeEach` has signed the viewer in, so this has to come before `openContent`.
    signIn();
    openContent(content);
    expect(openPage).toHaveBeenCalledWith(expect.stringContaining('SignIn'), expect.anything());
    expect(store.getState().miscellaneous.intention).toMatchObject(intention);
  },
);

test('a banner for subscriptions requests the packs that its link names', () => {
  openContent({ ...banner, redirectionUrl: plansUrl });
  expect(handleSubscriptionEntryFlow).toHaveBeenCalledWith(
    expect.objectContaining({ tvodSource: 'home' }),
    { query: { source: 'home', code: 'a=b' } },
  );
});

// Both links have the same host, so the path decides. The last part of a details path is the
// content id, hence 'night-ferry' and not 'Night-Ferry'. A path that isn't a page of the app opens
// in `Browser` with the whole URL.
test.each([
  [
    'https://mivo.example/details/movies/Night-Ferry/night-ferry',
    'DetailsPage',
    { contentId: 'night-ferry' },
  ],
  ['https://mivo.example/terms', 'Browser', { redirectUrl: 'https://mivo.example/terms' }],
])('a banner with the link %s opens the page %s', (redirectionUrl, route, params) => {
  openContent({ ...banner, redirectionUrl });
  expect(openPage).toHaveBeenCalledWith(route, expect.objectContaining(params));
});

test('a banner with the link to a tab opens that tab', () => {
  openContent({ ...banner, redirectionUrl: 'https://mivo.example/tab/302' });
  expect(openPage).not.toHaveBeenCalled();
  // Tabs are screens nested in `HomeScreen`, so the tab is named by `screen` in the parameters. It
  // stays a string, '302', because screen names are strings.
  expect(navigationRef.dispatch).toHaveBeenCalledWith(
    expect.objectContaining({ payload: { name: 'HomeScreen', params: { screen: '302' } } }),
  );
});
