import { getText } from '#/localisation';
import { type ErrorTexts, errorTextKey } from './errorCodes';

/**
 * The JSON body of a response. `status` is true on success. For services that report success differently, callers of
 * `accepted` pass a check of their own.
 */
export interface ApiEnvelope<Data = unknown> {
  status?: boolean | number | string;
  data: Data;
  message?: string;
  description?: string;
  errorCode?: string;
  successCode?: string;
  code?: number;
  count?: number;
  httpStatus: number;
  /** When the service responded, in epoch milliseconds by its own clock. */
  answeredAt?: number;
  /** The viewer was signed out and has seen a message about it, so this failure needs no further message. */
  isSessionOver?: boolean;
}

/** A service refused a request, sent an unreadable response, or didn't respond. */
export class ServiceFailure extends Error {
  readonly description?: string;
  readonly errorCode?: string;
  readonly httpStatus?: number;
  /** The service's response, if it refused the request. */
  readonly envelope?: ApiEnvelope;
  /**
   * True without a connection, after a timeout, and if a successful response can't be used: it isn't JSON, arrived after
   * the viewer had changed, or contains no session after signing in. Also true for a password that couldn't be encrypted
   * and was never sent.
   */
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

/** Whether the service has responded with an error. False for lost connections and timeouts. */
export const isAnswered = (failure: unknown) =>
  failure instanceof ServiceFailure && !failure.noAnswer;

/** An expired token and a rate limit. */
const RETRYABLE = [401, 429];

/**
 * Whether the service rejected the request itself, so that a retry is useless. False for server errors and lost
 * connections.
 */
export const isRefusal = (failure: unknown) =>
  failure instanceof ServiceFailure &&
  !!failure.envelope &&
  (failure.httpStatus ?? 500) < 500 &&
  !RETRYABLE.includes(failure.httpStatus ?? 0);

/**
 * Like `isRefusal`, but also false for HTTP status 403, which may only mean that the API key is outdated. For decisions
 * that remove something and can't be taken back.
 */
export const isFinalRefusal = (failure: unknown) =>
  isRefusal(failure) && (failure as ServiceFailure).httpStatus !== 403;

export function failureText(failure: unknown, ownTexts?: ErrorTexts): string {
  const key = errorTextKey(failure, ownTexts);
  const message = failure instanceof ServiceFailure && failure.envelope?.message;
  return key ? getText(key) : message || getText('something_went_wrong');
}
