/*
 * Checks the reducers through the real store, so middleware and selectors take part as well. The
 * tests share this one store and nothing resets it between them, so each sets up the state it
 * depends on or relies on what earlier tests left.
 */
import { keptReports } from '#/platform/analytics';
import {
  logout,
  setConfigInfo,
  setContinueWatchingData,
  setCurrentProfile,
  setProfileList,
  setSignInData,
  updateContinueWatching,
} from './auth';
import { addManyFavourites, clearFavourites, removeFavourite } from './home';
import { getFullImagePath } from './images';
import { store } from './index';
import { selectIsSignedIn } from './selectors';

const { dispatch, getState } = store;

// The film lasts 120 seconds, so 30 watched seconds give 25 percent and 60 give 50. Zero is a
// valid report and must win over `watchDuration`; NaN and an empty report must leave the old 12
// seconds and 10 percent.
test.each([
  ['the watched seconds', { secondsOfContentWatched: 30 }, 30, 25],
  ['the seconds in `watchDuration`', { watchDuration: 60 }, 60, 50],
  ['zero seconds', { secondsOfContentWatched: 0, watchDuration: 60 }, 0, 0],
  ['nothing if the seconds aren’t a number', { secondsOfContentWatched: Number.NaN }, 12, 10],
  ['nothing if the report is empty', {}, 12, 10],
])('"continue watching" takes %s', (_, reported, secondsOfContentWatched, progress) => {
  const entry = { secondsOfContentWatched: 12, progress: 10 };
  dispatch(
    setContinueWatchingData([
      { ...entry, contentId: 'film', contentEditorial: { duration: 120 } },
      { ...entry, contentId: 'unknown length', contentEditorial: { duration: 0 } },
    ]),
  );
  // The second title has a duration of 0, from which no percentage can be computed, and the third
  // has no entry to update.
  for (const contentId of ['film', 'unknown length', 'not in the list']) {
    dispatch(updateContinueWatching({ contentId, ...reported }));
  }
  // `toMatchObject` also compares the array's length, so this fails if the unlisted title were
  // added.
  expect(getState().auth.continueWatchingData).toMatchObject([
    { secondsOfContentWatched, progress },
    entry,
  ]);
});

test('signing out removes the viewer from the store and from analytics', () => {
  dispatch(setSignInData({ data: { tokenDetails: { accessToken: 'token' } } }));
  expect(selectIsSignedIn(getState())).toBe(true);
  dispatch(logout());
  expect(selectIsSignedIn(getState())).toBe(false);
  expect(getState().auth).toMatchObject({
    signInResponse: {},
    continueWatchingData: [],
    currentProfileDetails: null,
  });
  // The middleware reports this while `logout` passes through, and it has to be the latest report.
  expect(keptReports.at(-1)).toEqual({ service: 'app', call: 'setUserId', details: [null] });
});

test('the chosen profile follows changes by another device', () => {
  const shown = { profileName: 'Zuri', subtitleLanguage: 'swa', videoQuality: '480P' };
  dispatch(setCurrentProfile({ profileId: '1', subtitleLanguage: 'off', audioLanguage: 'eng' }));
  dispatch(setProfileList([{ id: '2' }, { id: '1', pinEnabled: true, ...shown }]));
  // `toEqual` shows that the old "eng" is gone rather than merged, and that `pinEnabled` and `id`
  // aren't copied.
  expect(getState().auth.currentProfileDetails).toEqual({ profileId: '1', ...shown });
  // A list without the chosen profile leaves that profile as it was.
  dispatch(setProfileList([{ id: '2' }]));
  expect(getState().auth.currentProfileDetails).toMatchObject(shown);
});

test('favourites can be added, removed and cleared', () => {
  dispatch(addManyFavourites({ film: true, series: true }));
  dispatch(addManyFavourites(null));
  dispatch(removeFavourite('film'));
  expect(getState().home.favouritesStatusMap).toEqual({ series: true });
  dispatch(clearFavourites());
  expect(getState().home.favouritesStatusMap).toEqual({});
});

test('relative paths of pictures are completed with the configured address', () => {
  dispatch(setConfigInfo([{ imageService: { qtImageBaseUrl: 'https://images.example/' } }]));
  expect(getFullImagePath('a/b.jpg')).toBe('https://images.example/a/b.jpg');
  expect(getFullImagePath('https://other.example/c.jpg')).toBe('https://other.example/c.jpg');
  expect(getFullImagePath('')).toBeUndefined();
});
