/*
 * Turns the response to signing in or refreshing tokens into a session record. `toSessionRecord`
 * hands the envelope's `data` to `toSession`, which takes the account from `userDetails` and the
 * tokens from the fields beside it.
 */
import type { LinkedProvider, SessionRecord, Subscriber, TokenDetails } from '#/store/types';
import type { ApiEnvelope } from '../failures';
import { flag, list, onPhones, onTelevisions, record, text, texts } from './reading';

export const linkedProviders = list(record<LinkedProvider>({ socialLoginType: text }));

type Told = Pick<Subscriber, 'gender' | 'dateOfBirth'>;
/**
 * Accepts a list or a single record; the callers use the first entry.
 */
const readTold = list(record<Told>({ gender: text, dateOfBirth: text }));

/** Reads the signed-in account. Televisions get first and last name separately, and some fields in `contactMessage`. */
export const toSubscriber = record<Subscriber>({
  customerId: text,
  // `texts` skips a missing part, so a first name alone gets no trailing space. If both are
  // missing, the joined text is empty and becomes undefined, which leaves the field out.
  name: (name, { firstName, lastName }) =>
    text(name) ?? (texts([firstName, lastName])?.join(' ') || undefined),
  firstName: onTelevisions(text),
  email: text,
  phoneNumber: text,
  gender: (gender, { contactMessage }) => text(gender) ?? readTold(contactMessage)?.[0]?.gender,
  dateOfBirth: (date, { contactMessage }) =>
    text(date) ?? readTold(contactMessage)?.[0]?.dateOfBirth,
  defaultProfileId: onPhones(text),
  primaryLoginType: onPhones(text),
  passwordExists: onTelevisions(flag),
  socialLoginTypes: onPhones(linkedProviders),
});

const toSession = record<Required<Pick<SessionRecord, 'subscriber' | 'tokenDetails'>>>({
  subscriber: (_, { userDetails }) => toSubscriber(userDetails),
  // Reads the whole answer, not a field of it. `toTokenDetails` may be declared further down
  // because this runs only when an answer is read.
  tokenDetails: (_, tokens) => toTokenDetails(tokens),
});

const toTokenDetails = record<TokenDetails>({ accessToken: text, refreshToken: text });

/** Reads the response to a token refresh or to any way of signing in. */
export const toSessionRecord = ({ data, message, status }: ApiEnvelope) => ({
  ...toSession(data),
  serverResponse: message,
  status: status === true,
});
