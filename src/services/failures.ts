import { getText } from '#/localisation';
import { type ErrorTexts, errorTextKey } from './errorCodes';

/** The answer body of the platform's services. Success is a true `status`, unless a call says otherwise. */
export interface ApiEnvelope<Data = unknown> {
  status?: boolean | number;
  data: Data;
  message?: string;
  description?: string;
  errorCode?: string;
  successCode?: string;
  code?: number;
  count?: number;
  /** The status that the answer came with. */
  httpStatus: number;
  /** When the server sent it, by its own clock; no number where that is unknown. */
  answeredAt?: number;
  /** The viewer has been signed out and knows it: there is nothing else to say. */
  isSessionOver?: boolean;
}

/** Why a call did not succeed: a refusal of the service, an answer nobody can read, or no answer. */
export class ServiceFailure extends Error {
  readonly description?: string;
  readonly errorCode?: string;
  readonly httpStatus?: number;
  /** The refusal as the service sent it. */
  readonly envelope?: ApiEnvelope;
  /** The service was not reached, or not in time. */
  readonly noAnswer: boolean;

  constructor({
    envelope,
    httpStatus = envelope?.httpStatus,
  }: { envelope?: ApiEnvelope; httpStatus?: number } = {}) {
    super(envelope?.message || 'something went wrong');
    this.name = 'ServiceFailure';
    this.envelope = envelope;
    this.description = envelope?.description;
    this.errorCode = envelope?.errorCode;
    this.httpStatus = httpStatus;
    this.noAnswer = httpStatus === undefined;
  }
}

/** Token expired, and rate limit reached: a retry may succeed. */
const UNDECIDED = [401, 429];

/** The service has decided so; it isn't just out of order. */
export const isRefusal = (failure: unknown) =>
  failure instanceof ServiceFailure &&
  !!failure.envelope &&
  (failure.httpStatus ?? 500) < 500 &&
  !UNDECIDED.includes(failure.httpStatus ?? 0);

/** What the viewer reads: the text for the failure's code, else the service's own message. */
export function failureText(failure: unknown, ownTexts?: ErrorTexts): string {
  const key = errorTextKey(failure, ownTexts);
  const message = failure instanceof ServiceFailure && failure.envelope?.message;
  return key ? getText(key) : message || getText('something_went_wrong');
}
