import { fullPacks, type Pack } from './packs';

/** A pack or smart card that an account has. Times are epoch milliseconds. */
export type Holding = {
  id: string;
  customerId: string;
  pack: Pack;
  end: number;
  /** Ids of the profiles that may use it. */
  profiles: string[];
  smartCard?: string;
};

export type Provider = { providerCode: string; name: string; paymentType: 'WALLET' | 'CARD' };

export type Payment = {
  transactionId: string;
  customerId: string;
  profileId: string;
  pack: Pack;
  provider: Provider;
  status: 'PENDING' | 'SUCCESS' | 'FAILED';
  time: number;
  /** How the owner of the wallet will answer, and when. */
  reply?: { status: 'SUCCESS' | 'FAILED'; time: number };
};

export const providers: Provider[] = [
  { providerCode: 'PWANI', name: 'Pwani Pesa', paymentType: 'WALLET' },
  { providerCode: 'ZIWA', name: 'Ziwa Money', paymentType: 'WALLET' },
  { providerCode: 'CARD', name: 'Credit or debit card', paymentType: 'CARD' },
];

const month = 30 * 86_400_000;

/** The demo account has paid for a year, every month but the last one: its pack has run out. */
const monthly = { customerId: '1001', profileId: '501', pack: fullPacks[0] as Pack };

const pastPayments = (): Payment[] =>
  Array.from({ length: 12 }, (_, index) => ({
    ...monthly,
    transactionId: `MIVO-${6012 - index}`,
    provider: providers[index % 3] as Provider,
    status: index === 0 ? 'FAILED' : 'SUCCESS',
    time: Date.now() - (index + 1) * month,
  }));

export const createShopState = () => ({
  holdings: [
    { ...monthly, id: 'subscription-6011', end: Date.now() - month, profiles: ['501'] },
  ] as Holding[],
  /** The newest first. */
  payments: pastPayments(),
  /** By account, the card whose code was asked for last. */
  pendingCards: new Map<string, { token: string; smartCard: string }>(),
  nextId: 7000,
});

export type ShopState = ReturnType<typeof createShopState>;
