/*
 * Checks what a press on a subscription offer leads to: a list of packs, a single pack, the film
 * itself or a message. The services and the navigation are mocked, while access and held packs are
 * worked out by the real selectors from the subscriptions that a test puts into the store. The
 * store isn't reset between tests, so a test that depends on subscriptions or a profile sets them
 * itself.
 */
import { currentToast } from '#/components/toasts/toast';
import { navigationRef, openAboveHome, openPage } from '#/navigation/navigationRef';
import { fetchContentData } from '#/services/content';
import { fetchSubscriptionDetails } from '#/services/subscriptions';
import { store } from '#/store';
import { setCurrentProfile } from '#/store/auth';
import { setUserSubscriptionDetails } from '#/store/home';
import type { PackRecord } from '#/store/types';
import { handleSubscriptionEntryFlow } from './handleSubscriptionEntryFlow';

jest.mock('#/services/content');
jest.mock('#/services/subscriptions');
jest.mock('#/navigation/navigationRef');
const fetchPacks = jest.mocked(fetchSubscriptionDetails);

const film = { contentId: 'night-ferry', contentType: 'movies' };
const wanted = { ...film, offers: [{ subscriptionType: 'SVOD', entitlement: ['MIVO_PLUS'] }] };
const silver: PackRecord = { id: '1', packDuration: 1, packDurationUnit: 'MONTH' };
/**
 * Differs from `silver` in its id alone, which is what decides whether a pack counts as held.
 */
const gold: PackRecord = { ...silver, id: '2' };

beforeEach(() => {
  // Clears recorded calls but keeps return values set with `mockResolvedValue` or
  // `mockReturnValue`, so these last into later tests.
  jest.clearAllMocks();
  currentToast.set(undefined);
});

// In the first row the title comes from `returnParams`, and its type 'movies' is sent as 'MOVIES'.
// In the second, the place is neither 'home' nor 'content_detail', so the source is sent alone.
// The third has a known place but no title, which leaves the query empty.
test.each([
  [
    { tvodSource: 'home', returnParams: wanted },
    { contentId: 'night-ferry', contentType: 'MOVIES', source: 'home' },
  ],
  [{ source: 'playback_restriction', returnParams: wanted }, { source: 'playback_restriction' }],
  [{ source: 'home' }, {}],
])('the subscription flow with %j requests packs with the query %j', async (entry, query) => {
  fetchPacks.mockResolvedValue([]);
  await handleSubscriptionEntryFlow(entry);
  expect(fetchPacks).toHaveBeenCalledWith(query);
  expect(currentToast.get()?.text1).toBe('No Packs Available');
  expect(openPage).not.toHaveBeenCalled();
});

test('several packs open as a list, a single one on its own page, and a subscribed one not at all', async () => {
  const subscriptions = [{ state: 'ACTIVE', pack: gold }];
  store.dispatch(setUserSubscriptionDetails({ subscriptions }));

  fetchPacks.mockResolvedValueOnce([silver, gold]);
  await handleSubscriptionEntryFlow({ returnParams: wanted });
  expect(openPage).toHaveBeenLastCalledWith(
    'NewSubscription',
    expect.objectContaining({ ...film, prefetchedPacks: [silver, gold] }),
  );

  fetchPacks.mockResolvedValueOnce([silver]);
  await handleSubscriptionEntryFlow({ returnParams: wanted });
  expect(openPage).toHaveBeenLastCalledWith(
    'SelectedPlan',
    expect.objectContaining({ selectedPlan: silver, returnParams: wanted }),
  );

  fetchPacks.mockResolvedValueOnce([gold]);
  await handleSubscriptionEntryFlow({ returnParams: wanted });
  // Still the two calls from above: a held pack brings up a message and opens no page.
  expect(openPage).toHaveBeenCalledTimes(2);
  expect(currentToast.get()).toMatchObject({ text1: 'Subscribed', text2: undefined });
});

test('who follows a link for renting a film that their pack includes watches it instead', async () => {
  const offers = [
    { subscriptionType: 'TVOD', entitlement: ['RENT_APEX'] },
    { subscriptionType: 'SVOD', entitlement: ['MIVO_PLUS'] },
  ];
  // The link has no `returnParams`, so the flow fetches the film's details to learn its offers.
  // Without them it would know nothing of the pack that includes the film.
  jest.mocked(fetchContentData).mockResolvedValue({ ...film, offers });
  const link = { source: 'home', contentId: film.contentId, contentType: 'MOVIES' };
  const rental = { ...silver, planType: 'TVOD' };
  fetchPacks.mockResolvedValue([rental]);

  store.dispatch(setUserSubscriptionDetails({ subscriptions: [] }));
  await handleSubscriptionEntryFlow(link);
  // The film plays after the payment.
  const returnParams = { ...film, offers };
  const offer = expect.objectContaining({ selectedPlan: rental, returnParams });
  expect(openPage).toHaveBeenLastCalledWith('SelectedPlan', offer);

  // The entitlement matches the film's second offer, so access becomes 'play' and the fetched
  // rental is left aside.
  const subscriptions = [{ state: 'ACTIVE', pack: gold, entitlements: ['MIVO_PLUS'] }];
  store.dispatch(setUserSubscriptionDetails({ subscriptions }));
  await handleSubscriptionEntryFlow(link);
  expect(openPage).toHaveBeenCalledTimes(1);
  expect(openAboveHome).toHaveBeenCalledWith('DetailsPage', expect.objectContaining(film));
});

test.each([
  ['', { profileId: '13' }, 'contact the account manager'],
  [' of the account manager', { profileId: '12', isDefaultProfile: true }, 'You can link'],
])('a profile%s learns how to get a pack that others have', async (_, profile, advice) => {
  // The pack is for profile 14 alone, so neither 13 nor 12 may use it. The account holds it all
  // the same, and the toast adds advice that depends on `isDefaultProfile`.
  const subscriptions = [{ state: 'ACTIVE', pack: gold, applicableProfiles: ['14'] }];
  store.dispatch(setUserSubscriptionDetails({ subscriptions }));
  store.dispatch(setCurrentProfile(profile));
  fetchPacks.mockResolvedValueOnce([gold]);
  await handleSubscriptionEntryFlow({ returnParams: wanted });
  expect(currentToast.get()).toMatchObject({
    text1: 'Subscribed',
    text2: expect.stringContaining(advice),
  });
});

test('a pack that was first bought for another profile, then for this one, is simply subscribed', async () => {
  const own = { state: 'ACTIVE', pack: gold, applicableProfiles: ['13'] };
  // One subscription that the profile may use is enough, even if another for the same pack comes
  // first.
  const subscriptions = [{ ...own, applicableProfiles: ['14'] }, own];
  store.dispatch(setUserSubscriptionDetails({ subscriptions }));
  store.dispatch(setCurrentProfile({ profileId: '13' }));
  fetchPacks.mockResolvedValueOnce([gold]);
  await handleSubscriptionEntryFlow({ returnParams: wanted });
  expect(currentToast.get()).toMatchObject({ text1: 'Subscribed', text2: undefined });
});

test('if the viewer changes the page while packs are fetched, only those for the new page open', async () => {
  const { getCurrentRoute } = jest.mocked(navigationRef);
  // The first call reads 'film' as its page, and each later reading gives 'series'. So the second
  // call isn't taken for a repeated press, and the first finds another page when its packs arrive
  // and opens nothing.
  getCurrentRoute.mockReturnValueOnce({ key: 'film', name: 'DetailsPage' });
  getCurrentRoute.mockReturnValue({ key: 'series', name: 'DetailsPage' });
  fetchPacks.mockResolvedValueOnce([silver]).mockResolvedValueOnce([{ ...silver, id: '3' }]);
  await Promise.all([handleSubscriptionEntryFlow(), handleSubscriptionEntryFlow()]);
  // Clearing the mocks before the next test would leave 'series' in place as the current page.
  getCurrentRoute.mockReset();
  expect(openPage).toHaveBeenCalledTimes(1);
  const selectedPlan = expect.objectContaining({ id: '3' });
  expect(openPage).toHaveBeenCalledWith('SelectedPlan', expect.objectContaining({ selectedPlan }));
});

test('a second press is ignored while packs are fetched, but not after a failure', async () => {
  fetchPacks.mockRejectedValueOnce(new Error('no answer'));
  // Both calls start on the same page, so the second returns before it fetches anything. The
  // failure ends in a toast, not a rejection, and frees the page for the next press.
  await Promise.all([handleSubscriptionEntryFlow(), handleSubscriptionEntryFlow()]);
  expect(fetchPacks).toHaveBeenCalledTimes(1);
  expect(currentToast.get()?.text1).toMatch('Something went wrong');

  fetchPacks.mockResolvedValueOnce([]);
  await handleSubscriptionEntryFlow();
  expect(fetchPacks).toHaveBeenCalledTimes(2);
});
