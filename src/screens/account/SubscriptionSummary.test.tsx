/*
 * Checks what the summary shows for different lists of subscriptions. Each test renders the
 * component within the app's providers and then puts a profile and subscription details into the
 * real store, so the selection of the record, the texts and the buttons are tested together. The
 * records are variations of one monthly plan that belongs to profile 12. The store is shared by
 * all tests and isn't reset here, so each test sets what it relies on.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderInApp } from '#/components/renderInApp';
import { fetchSubscriptionDetails } from '#/services/subscriptions';
import { store } from '#/store';
import { setCurrentProfile } from '#/store/auth';
import { setUserSubscriptionDetails } from '#/store/home';
import type { SubscriptionDetails } from '#/store/types';
import { SubscriptionSummary } from './SubscriptionSummary';

jest.mock('#/navigation/navigationRef');
// Replaces the service's functions with mocks, which lets the last test hold back the answer of
// `fetchSubscriptionDetails`.
jest.mock('#/services/subscriptions');

/**
 * Has neither `planType` nor `packDuration`, so it counts as a plan, not a rental, and its price
 * is for a single month.
 */
const plan = {
  type: 'PACK',
  state: 'ACTIVE',
  endDate: '2025-03-05T12:00:00',
  applicableProfiles: ['12'],
  pack: { currency: 'TZS', price: '9000', packDurationUnit: 'MONTH', channelCount: 40 },
};

const quarterly = { ...plan, pack: { ...plan.pack, packDuration: 3 } };
/**
 * Replaces the whole pack instead of extending it, so the plan's currency and channel count don't
 * carry over.
 */
const rental = { ...plan, pack: { planType: 'TVOD', price: '2500', packDurationUnit: 'DAY' } };
const others = { ...rental, applicableProfiles: ['13'] };

/**
 * Rendering comes first, so the component also has to react to changes of the store. `act` applies
 * both updates before the caller looks at the screen.
 */
function show(details: SubscriptionDetails, profileId = '12') {
  renderInApp(<SubscriptionSummary />);
  act(() => {
    store.dispatch(setCurrentProfile({ profileId }));
    store.dispatch(setUserSubscriptionDetails(details));
  });
}

// Columns: what is shown, the details, the current profile and the text to find. In the row with
// three records, `others` is dropped for profile 12, and the plan (rank 0) then wins over the
// rental (rank 1).
test.each([
  [
    'whom to ask while no profile has the plan',
    { subscriptionActive: true, subscriptions: [] },
    '12',
    /account manager/,
  ],
  [
    'whom to ask about a plan of other profiles',
    { subscriptions: [plan] },
    '13',
    /account manager/,
  ],
  [
    'whom to ask about a plan of other profiles, below a rental',
    { subscriptions: [{ ...rental, applicableProfiles: [] }, plan] },
    '13',
    /account manager/,
  ],
  ['the plan', { subscriptions: [plan] }, '12', 'Valid Till : 05 Mar 2025'],
  ['its price', { subscriptions: [plan] }, '12', 'TZS 9,000'],
  ['the plan before what is rented', { subscriptions: [others, rental, plan] }, '12', 'TZS 9,000'],
  ['how long a price counts', { subscriptions: [quarterly] }, '12', 'per 3 Months'],
  ['a plan without an end', { subscriptions: [{ ...plan, endDate: undefined }] }, '12', /: -$/],
  ['a plan that has ended', { subscriptions: [{ ...plan, state: 'INACTIVE' }] }, '12', 'Expired'],
  ['a smart card', { subscriptions: [{ ...plan, type: 'DTH' }] }, '12', 'SMART CARD'],
])('shows %s', (_what, details, profileId, text) => {
  show(details, profileId);
  expect(screen.getByText(text)).toBeOnTheScreen();
});

test('an account without an active plan is offered a smart card and the packs; a plan can be collapsed', () => {
  show({ subscriptionActive: false, subscriptions: [] });
  expect(screen.getByText('Add Smart Card')).toBeOnTheScreen();
  expect(screen.getByText('Subscribe')).toBeOnTheScreen();
  // A rented film is no plan, and costs its price only once.
  act(() => {
    store.dispatch(
      setUserSubscriptionDetails({ subscriptionActive: true, subscriptions: [rental] }),
    );
  });
  // The button stays although `subscriptionActive` is true: a rental is running, so the list alone
  // decides, and it has no plan.
  expect(screen.getByText('Subscribe')).toBeOnTheScreen();
  expect(screen.queryByText(/^per/)).toBeNull();
  act(() => {
    store.dispatch(setUserSubscriptionDetails({ subscriptions: [plan] }));
  });
  expect(screen.getByText('per Month')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('You have subscription'));
  expect(screen.queryByText('per Month')).toBeNull();
  act(() => {
    // The only record has ended and `subscriptionActive` is missing, so the account counts as
    // having no plan and the buttons return.
    store.dispatch(setUserSubscriptionDetails({ subscriptions: [{ ...plan, state: 'INACTIVE' }] }));
  });
  expect(screen.getByText('Subscribe')).toBeOnTheScreen();
});

test('the subscribe button is busy while the packs load', () => {
  // A promise that never settles keeps the flow started by the press pending, so the busy state
  // can't end before it is checked.
  jest.mocked(fetchSubscriptionDetails).mockReturnValue(new Promise(() => {}));
  show({ subscriptionActive: false, subscriptions: [] });
  fireEvent.press(screen.getByRole('button', { name: 'Subscribe' }));
  expect(screen.getByRole('button', { name: 'Subscribe', busy: true })).toBeOnTheScreen();
});
