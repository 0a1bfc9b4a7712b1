import { textOf } from '../accounts/identity';
import { own } from '../accounts/profiles';
import { pageOf } from '../catalogue/paging';
import { titles } from '../catalogue/titles';
import { said } from '../platform/languages';
import { type Call, get, html, ok, post, refuse, type SignedInCall } from '../routes';
import type { DemoState } from '../state';
import { currency, durationText, type Pack, packs, rentalsOf, runningTime } from './packs';
import { payPage } from './payPage';
import { type Outcome, type Payment, type Provider, providers } from './state';

const auth = { auth: true } as const;

/** The time until the owner of a wallet has confirmed a payment on the phone. */
const replyTime = 7_000;

/**
 * The last digit of a wallet's number decides how its owner reacts: refuses, or never answers. With any other digit the
 * payment succeeds.
 */
const repliesByDigit: Record<string, 'FAILED' | 'nothing'> = { 1: 'FAILED', 2: 'nothing' };

const replyOf = (accountNumber: string): Payment['reply'] => {
  const reply = repliesByDigit[accountNumber.slice(-1)] ?? 'SUCCESS';
  return reply === 'nothing' ? undefined : { status: reply, time: Date.now() + replyTime };
};

/**
 * Completes a payment. A pack starts now and belongs to the profile that has bought it; a rental belongs to all
 * profiles.
 */
const decide = ({ shop }: DemoState, payment: Payment, status: Outcome) => {
  payment.status = status;
  if (status === 'FAILED') return;
  const { customerId, pack, profileId, transactionId } = payment;
  shop.holdings.unshift({
    id: `subscription-${transactionId}`,
    customerId,
    pack,
    end: Date.now() + runningTime(pack),
    profiles: pack.planType === 'TVOD' ? [] : [profileId],
  });
};

/**
 * Completes the payments whose answer is due. Nothing else does that, so every request that reads payments calls this
 * first. With an outcome, completes all pending payments.
 */
export const settlePayments = (state: DemoState, outcome?: Outcome) => {
  for (const payment of state.shop.payments) {
    const { status, reply } = payment;
    const decision = outcome ?? (reply && reply.time <= Date.now() ? reply.status : undefined);
    if (status === 'PENDING' && decision) decide(state, payment, decision);
  }
};

const findPack = (buyCode: string): Pack | undefined =>
  [...packs, ...titles.flatMap(rentalsOf)].find(({ id }) => buyCode === `BUY-${id}`);

export type Purchase = {
  /** Such as "mivo-plus-month", or "rent-glass-mountain" for a film. */
  pack: string;
  /** The default is viewer@example.com. */
  email?: string;
  /** The default is the first profile of the account. */
  profileId?: string;
  /** Seconds until the payment succeeds. */
  paidIn?: number;
};

/** Buys a pack as if from another device of the account. Returns false if the pack or the account doesn't exist. */
export const buyElsewhere = (state: DemoState, purchase: Purchase) => {
  const { email = 'viewer@example.com', paidIn = 0 } = purchase;
  const account = state.accounts.accounts.find((one) => one.email === email);
  const pack = findPack(`BUY-${purchase.pack}`);
  if (!account || !pack) return false;
  state.shop.nextId += 1;
  state.shop.payments.unshift({
    transactionId: `${state.shop.nextId}`,
    customerId: account.customerId,
    profileId: purchase.profileId ?? String(account.profiles[0]?.id),
    pack,
    provider: providers[0] as Provider,
    status: 'PENDING',
    time: Date.now(),
    reply: { status: 'SUCCESS', time: Date.now() + paidIn * 1000 },
  });
  settlePayments(state);
  return true;
};

const begin = (call: SignedInCall) => {
  const { body, state, session, headers, origin } = call;
  const pack = findPack(textOf(body.buyCode));
  const provider = providers.find(({ providerCode }) => providerCode === body.provider);
  if (!pack || !provider) return refuse('#ERR-PAYMENT-001', 'This pack can’t be bought now');
  const accountNumber = textOf(body.accountNumber);
  const isWallet = provider.paymentType === 'WALLET';
  if (isWallet && !/^\+\d{9,15}$/.test(accountNumber)) {
    return refuse('#ERR-PAYMENT-002', 'There is no wallet with this number');
  }
  const { customerId, profiles } = session.account;
  state.shop.nextId += 1;
  const transactionId = `${state.shop.nextId}`;
  state.shop.payments.unshift({
    transactionId,
    customerId,
    profileId: String(headers.profileid ?? profiles[0]?.id),
    pack,
    provider,
    status: 'PENDING',
    time: Date.now(),
    reply: isWallet ? replyOf(accountNumber) : undefined,
  });
  return ok({
    transactionId,
    ...(!isWallet && { redirectUrl: `${origin}/shop/pay/${transactionId}` }),
  });
};

const findOwn = ({ state, session, query }: SignedInCall) => {
  settlePayments(state);
  return state.shop.payments.find(
    ({ transactionId, customerId }) =>
      transactionId === query.transactionId && customerId === session.account.customerId,
  );
};

/** Returns a date like "2027-03-05". */
const dayText = (time: number) => new Date(time).toISOString().slice(0, 10);

const showStatus = (call: SignedInCall) => {
  const payment = findOwn(call);
  if (!payment) return refuse('#ERR-PAYMENT-004', 'There is no such payment', 404);
  const { transactionId, pack, status, time } = payment;
  return {
    paymentStatus: status,
    paymentId: `P-${transactionId}`,
    transactionId,
    currency,
    amount: `${pack.price}`,
    paymentDate: `${time}`,
    planName: pack.name,
    subscriptionDuration: said(durationText(pack), call),
    ...(pack.planType !== 'TVOD' && {
      nextBillingDate: dayText(time + runningTime(pack)),
    }),
  };
};

/** Lists the oldest payment first. */
const showHistory = own((call) => {
  const { account, state, query } = call;
  settlePayments(state);
  const own = state.shop.payments
    .filter(({ customerId }) => customerId === account.customerId)
    .reverse();
  const payments = pageOf(own, query, 5).map(({ transactionId, pack, provider, status, time }) => ({
    id: Number(transactionId),
    name: pack.name,
    currency,
    amount: `${pack.price}`,
    paymentDate: `${Math.floor(time / 1000)}`,
    paymentType: provider.paymentType,
    ...(provider.paymentType === 'CARD' && { payment_sub_type: said(provider.name, call) }),
    status,
    transactionId: Number(transactionId),
  }));
  return { payments };
});

/** Finds the payment of a bank's page. Whoever knows the address can pay, even without being signed in. */
const findHosted = ({ params, state }: Call) =>
  state.shop.payments.find(({ transactionId }) => transactionId === params.transactionId);

const showPayPage = (call: Call) => {
  const payment = findHosted(call);
  return payment
    ? html(payPage(payment))
    : refuse('#ERR-PAYMENT-004', 'There is no such payment', 404);
};

const takeDecision = (call: Call) => {
  const payment = findHosted(call);
  if (payment?.status !== 'PENDING') return refuse('#ERR-PAYMENT-005', 'This payment is closed');
  decide(call.state, payment, call.body.pays === true ? 'SUCCESS' : 'FAILED');
  return ok({ status: payment.status });
};

const service = 'subscription-service/v1/payment';

export const paymentRoutes = [
  get(
    `${service}/provider/list`,
    (call) =>
      providers.map((provider) => ({
        ...provider,
        name: said(provider.name, call),
        imageUrl: `${call.origin}/artwork/payments/${provider.providerCode.toLowerCase()}.svg`,
      })),
    auth,
  ),
  post(`${service}/initiate`, begin, auth),
  get(`${service}/status`, showStatus, auth),
  get(`${service}/:subscriberId/history`, showHistory, auth),
  get('shop/pay/:transactionId', showPayPage),
  post('shop/pay/:transactionId', takeDecision),
];
