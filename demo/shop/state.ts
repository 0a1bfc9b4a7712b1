import { findTitle, type Title } from '../catalogue/titles';
import { fullPacks, type Pack, rentalsOf, runningTime } from './packs';

/** A pack or smart card that an account has. Times are epoch milliseconds. */
export type Holding = {
  id: string;
  customerId: string;
  pack: Pack;
  end: number;
  /** Ids of the profiles that may use it. An empty list of a rental means all profiles. */
  profiles: string[];
  smartCard?: string;
};

export type Provider = { providerCode: string; name: string; paymentType: 'WALLET' | 'CARD' };

export type Outcome = 'SUCCESS' | 'FAILED';

export type Payment = {
  transactionId: string;
  customerId: string;
  profileId: string;
  pack: Pack;
  provider: Provider;
  status: 'PENDING' | Outcome;
  time: number;
  /** The answer of the wallet's owner, and when it comes. */
  reply?: { status: Outcome; time: number };
};

export const providers: Provider[] = [
  { providerCode: 'PWANI', name: 'Pwani Pesa', paymentType: 'WALLET' },
  { providerCode: 'ZIWA', name: 'Ziwa Money', paymentType: 'WALLET' },
  { providerCode: 'CARD', name: 'Credit or debit card', paymentType: 'CARD' },
];

const day = 86_400_000;
const month = 30 * day;
const [plusMonth, , plusYear] = fullPacks as [Pack, Pack, Pack];

/** viewer@example.com has paid every month for two years. The last payment has failed, so the pack has expired. */
const monthly = { customerId: '1001', profileId: '501', pack: plusMonth };

const monthlyPayments = (): Payment[] =>
  Array.from({ length: 24 }, (_, index) => ({
    ...monthly,
    transactionId: `${6024 - index}`,
    provider: providers[index % 3] as Provider,
    status: index === 0 ? 'FAILED' : 'SUCCESS',
    time: Date.now() - (index + 1) * month,
  }));

/** Payments of family@example.com, the newest first. */
const familyPurchases = (): Payment[] => {
  const [rental] = rentalsOf(findTitle('glass-mountain') as Title) as [Pack];
  const purchases = [
    { pack: rental, days: 0.5, status: 'SUCCESS' },
    // A payment that is pending for ever.
    { pack: rental, days: 3, status: 'PENDING' },
    { pack: plusYear, days: 140, status: 'SUCCESS' },
    { pack: plusYear, days: 140, status: 'FAILED' },
    { pack: plusMonth, days: 170, status: 'SUCCESS' },
    { pack: plusMonth, days: 200, status: 'SUCCESS' },
  ] as const;
  return purchases.map(({ pack, days, status }, index) => ({
    customerId: '1003',
    profileId: '521',
    transactionId: `${5105 - index}`,
    pack,
    provider: providers[0] as Provider,
    status,
    time: Date.now() - days * day,
  }));
};

const familyHoldings = (): Holding[] =>
  familyPurchases()
    .filter(({ status }) => status === 'SUCCESS')
    .map(({ transactionId, customerId, pack, time }) => ({
      id: `subscription-${transactionId}`,
      customerId,
      pack,
      end: time + runningTime(pack),
      // The packs are not for the profile Daudi.
      profiles: pack.planType === 'TVOD' ? [] : ['521', '523'],
    }));

export const createShopState = () => ({
  holdings: [
    { ...monthly, id: 'subscription-6023', end: Date.now() - month, profiles: ['501'] },
    ...familyHoldings(),
  ] as Holding[],
  /** The newest payment comes first. */
  payments: [...monthlyPayments(), ...familyPurchases()],
  /** The smart card for which a code was requested last, by account. */
  pendingCards: new Map<string, { token: string; smartCard: string }>(),
  nextId: 7000,
});

export type ShopState = ReturnType<typeof createShopState>;

/** Makes all packs and rentals expire after some seconds. */
export const endPacks = ({ holdings }: ShopState, seconds: number) => {
  const end = Date.now() + seconds * 1000;
  for (const holding of holdings) holding.end = Math.min(holding.end, end);
};
