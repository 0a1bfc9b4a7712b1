/*
 * Runs the favourites functions against the demo platform and compares what the store shows with
 * what the service answers. Through `control`, the tests inject failures and delays and choose the
 * kind of device that the answers are for. Session, store and platform are shared by all tests, so
 * favourites left by one test can still be there in the next.
 */
import { store } from '#/store';
import { setCurrentProfile } from '#/store/auth';
import { clearFavourites } from '#/store/home';
import { selectProfileId } from '#/store/selectors';
import { titles } from '../../demo/catalogue/titles';
import { createDemoPlatform } from '../../demo/server';
import { apiConstants } from './endpoints';
import { envConfig } from './environment';
import {
  addContentToFavourite,
  checkIfContentMarkedFavourite,
  fetchFavouriteRail,
  getFavouriteByIds,
  removeContentToFavourite,
} from './favourites';
import { createPager } from './fetching/pager';
import { installInterceptors } from './interceptors';
import { deleteRequestAuthenticated } from './requests';
import { keepSession } from './session';
import { socialLogin } from './signIn';

const platform = createDemoPlatform();
const contentId = 'dark-tides';
const isShown = () => !!store.getState().home.favouritesStatusMap[contentId];

// The address has to be set before `socialLogin` sends its request, and the session has to be kept
// before the tests send authenticated ones.
beforeAll(async () => {
  envConfig.baseUrl = await platform.listen();
  installInterceptors();
  keepSession(await socialLogin({ socialLoginAccessToken: 'asha', socialLoginType: 'GOOGLE' }));
});

afterEach(() => {
  platform.state.control.answersFor = undefined;
});
afterAll(() => platform.close());

it('shows a changed favourite at once, and undoes the change if the service refuses it', async () => {
  const add = () => addContentToFavourite({ contentId, contentType: 'VOD' });
  for (const change of [add, () => removeContentToFavourite(contentId)]) {
    const before = isShown();
    platform.state.control.failures.push({ path: 'favourites', times: 1, with: 500 });
    const refused = change();
    // Checked without waiting, because `setFavourite` updates the store before its first `await`.
    expect(isShown()).toBe(!before);
    await expect(refused).rejects.toThrow();
    expect(isShown()).toBe(before);

    await change();
    expect(isShown()).toBe(!before);
    await expect(checkIfContentMarkedFavourite(contentId)).resolves.toBe(!before);
  }
});

it('lists the favourites as they are after a change that is still on its way', async () => {
  const { control } = platform.state;
  await addContentToFavourite({ contentId, contentType: 'VOD' });
  control.delays = [{ path: `favourites/${contentId}`, milliseconds: 100 }];
  const removal = removeContentToFavourite(contentId);
  // Waits for the delayed removal through `changesAreAnswered`. Otherwise the list would be
  // requested within the 100 ms and could still contain the title.
  const { items } = await fetchFavouriteRail();
  expect(items.map(({ id }) => id)).not.toContain(contentId);
  await removal;
  control.delays = [];
});

it.each(['phone', 'tv'] as const)(
  'tells favourites apart with the answers for a %s',
  async (device) => {
    platform.state.control.answersFor = device;
    await addContentToFavourite({ contentId, contentType: 'VOD' });
    // One true flag between two false ones: a television's single answer, if applied to all three
    // ids, couldn't produce this.
    const flags = { 'harbour-lights': false, [contentId]: true, 'night-ferry': false };
    await expect(getFavouriteByIds(Object.keys(flags))).resolves.toEqual(flags);
  },
);

it('follows favourites of other devices, but ignores answers requested before the last change', async () => {
  const add = () => addContentToFavourite({ contentId, contentType: 'VOD' });
  await add();
  // Bypasses `removeContentToFavourite`, so neither the store nor `lastChange` learns of the
  // removal, as if another device had made it.
  await deleteRequestAuthenticated(apiConstants.REMOVE_FAVOURITE(contentId));
  await expect(checkIfContentMarkedFavourite(contentId)).resolves.toBe(false);
  expect(isShown()).toBe(false);

  // Notes `changeCount` before `add` starts. If it is 5, `lastChange` is infinite while the change
  // is pending and 6 afterwards, so this answer is too old for the store in both cases.
  const early = checkIfContentMarkedFavourite(contentId);
  const change = add();
  await early;
  expect(isShown()).toBe(true);
  await change;
});

it('loads a long list of favourites to its end, without duplicates', async () => {
  const added = titles.map(({ id }) => id);
  for (const id of added) await addContentToFavourite({ contentId: id, contentType: 'VOD' });
  const pager = createPager((offset, limit) => fetchFavouriteRail({ offset, limit }));
  await pager.refresh();
  while (pager.get().hasMore) await pager.loadMore();
  // Comparing the whole list also reveals gaps and a wrong order: the favourite added last is
  // expected first.
  expect(pager.get().items.map(({ id }) => id)).toEqual(added.reverse());
});

it('never shows the favourites of one profile to the next', async () => {
  const choose = (profileId?: string) => {
    store.dispatch(clearFavourites());
    store.dispatch(setCurrentProfile({ profileId }));
  };
  const own = selectProfileId(store.getState());
  choose(own);
  await addContentToFavourite({ contentId, contentType: 'VOD' });

  platform.state.control.delays.push({ path: 'favourites/fetch', milliseconds: 50 });
  const read = checkIfContentMarkedFavourite(contentId);
  choose('another');
  await expect(read).rejects.toThrow();
  expect(isShown()).toBe(false);

  choose(own);
  platform.state.control.failures.push({ path: 'favourites', times: 1, with: 500 });
  // A removal, because its rollback would show the favourite again. The rollback of an addition
  // would hide it, so the last check would pass even if it ran for the wrong profile.
  const refused = removeContentToFavourite(contentId);
  choose('another');
  await expect(refused).rejects.toThrow();
  expect(isShown()).toBe(false);
});
