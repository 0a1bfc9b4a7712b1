/*
 * Follows one rentable film through three states: guest, signed in with unknown packs, and signed
 * in with known packs. The button's label has to change with the store, without a new render from
 * outside.
 */
import { act, screen } from '@testing-library/react-native';
import { renderInApp } from '#/components/renderInApp';
import { keepSession } from '#/services/session';
import { store } from '#/store';
import { setUserSubscriptionDetails } from '#/store/home';
import { HeroActions } from './HeroActions';

test('a signed-in viewer is only offered to rent a film once their packs are known', () => {
  const offers = [{ subscriptionType: 'TVOD', entitlement: ['RENT_FILM'] }];
  const item = { id: 'film', title: 'Film', contentType: 'MOVIES', offers };
  renderInApp(<HeroActions item={item} isBusy={false} onWatch={() => {}} onMyList={() => {}} />);
  expect(screen.getByText('Rent Now')).toBeOnTheScreen();
  act(() =>
    keepSession({ subscriber: { customerId: '7' }, tokenDetails: { accessToken: 'token' } }),
  );
  // The packs are still unknown here, so the label must not ask for a rent that a pack might
  // already cover.
  expect(screen.getByText('Watch Now')).toBeOnTheScreen();
  // An empty list counts as known: the viewer has no packs, so the film has to be rented.
  act(() => void store.dispatch(setUserSubscriptionDetails({ subscriptions: [] })));
  expect(screen.getByText('Rent Now')).toBeOnTheScreen();
});
