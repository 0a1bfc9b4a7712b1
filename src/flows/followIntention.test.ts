/*
 * Checks which page a link opens, depending on the device and the sign-in state, and that a link
 * received at the start waits until it is taken. The navigation functions are mocks, so the opened
 * page is read from their calls. The store is real and outlives a test, so each test sets the
 * sign-in state first.
 */
import { readLink } from '#/navigation/links';
import { openAboveHome, ResetStack } from '#/navigation/navigationRef';
import platformFlags from '#/platform/flags';
import { store } from '#/store';
import { setSignInData } from '#/store/auth';
import { followLink } from './followIntention';
import { receiveLink, takeFirstLink } from './start/receiveLink';

jest.mock('#/navigation/navigationRef', () => ({
  openAboveHome: jest.fn(),
  openPage: jest.fn(),
  ResetStack: jest.fn(),
}));

afterEach(() => {
  jest.clearAllMocks();
  // Puts back the `isTV` flag that the table test replaces.
  jest.restoreAllMocks();
});

test.each([
  ['a guest', false, false, 'DetailsPage'],
  ['a viewer with profiles', false, true, 'MyProfiles'],
  ['a television, which has no profiles', true, true, 'DetailsPage'],
])(
  'a link that the running app receives opens the right page for %s',
  (_who, isTV, isSignedIn, page) => {
    jest.replaceProperty(platformFlags, 'isTV', isTV as false);
    const data = isSignedIn ? { tokenDetails: { accessToken: 'token' } } : undefined;
    store.dispatch(setSignInData({ data }));
    const link = readLink('https://example.com/details/series/dark-tides/dark-tides');
    if (link) followLink(link);
    // `followLink` opens pages through either function, so both call lists are joined. Comparing
    // with a list of one page also proves that nothing else was opened.
    const opened = [openAboveHome, ResetStack].flatMap((open) => jest.mocked(open).mock.calls);
    expect(opened.map(([name]) => name)).toEqual([page]);
  },
);

test('a push message that starts the app is opened by the splash page, which knows when the menu has arrived', async () => {
  store.dispatch(setSignInData({}));
  const link = readLink('https://example.com/tab/Movies');
  receiveLink(link);
  expect(ResetStack).not.toHaveBeenCalled();
  expect(await takeFirstLink()).toBe(link);
  // The first link has been taken by now, so the same call opens the page at once.
  receiveLink(link);
  expect(openAboveHome).toHaveBeenCalledTimes(1);
});
