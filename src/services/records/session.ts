/*
 * Turns the answer to a sign-in into the app's session. `toSessionRecord` hands the envelope's
 * `data` to `toSession`, which reads the account from `userDetails` and the tokens from the fields
 * beside it.
 */
import type { LinkedProvider, SessionRecord, Subscriber, TokenDetails } from '#/store/records';
import type { ApiEnvelope } from '../failures';
import { flag, list, record, text, texts } from './reading';

export const linkedProviders = list(record<LinkedProvider>({ socialLoginType: text }));

type Told = Pick<Subscriber, 'gender' | 'dateOfBirth'>;
const readTold = list(record<Told>({ gender: text, dateOfBirth: text }));

/** The account behind a session. Televisions are told its owner's names apart, and other things in `contactMessage`. */
export const toSubscriber = record<Subscriber>({
  customerId: text,
  // `texts` drops a missing part, so a last name alone gives no leading space. With neither part
  // the join gives an empty text, which `||` turns into undefined.
  name: (name, { firstName, lastName }) =>
    text(name) ?? (texts([firstName, lastName])?.join(' ') || undefined),
  firstName: text,
  email: text,
  phoneNumber: text,
  gender: (gender, { contactMessage }) => text(gender) ?? readTold(contactMessage)?.[0]?.gender,
  dateOfBirth: (date, { contactMessage }) =>
    text(date) ?? readTold(contactMessage)?.[0]?.dateOfBirth,
  defaultProfileId: text,
  primaryLoginType: text,
  passwordExists: flag,
  socialLoginTypes: linkedProviders,
});

const toSession = record<Required<Pick<SessionRecord, 'subscriber' | 'tokenDetails'>>>({
  subscriber: (_, { userDetails }) => toSubscriber(userDetails),
  // The arrow function delays the lookup: `toTokenDetails` is declared further down, and naming it
  // here directly would throw while the module loads.
  tokenDetails: (_, tokens) => toTokenDetails(tokens),
});

const toTokenDetails = record<TokenDetails>({ accessToken: text, refreshToken: text });

/** What every way of signing in answers with. */
export const toSessionRecord = ({ data, message, status }: ApiEnvelope) => ({
  ...toSession(data),
  serverResponse: message,
  status: status === true,
});
