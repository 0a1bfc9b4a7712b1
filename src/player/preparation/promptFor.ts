/*
 * Picks the error prompt for a failure: refusals and errors from outside the services share the
 * playback prompt.
 */
import { isRefusal, ServiceFailure } from '#/services/failures';
import type { FailurePrompt } from '../constants';

export function promptFor(failure: unknown): FailurePrompt {
  if (!(failure instanceof ServiceFailure) || isRefusal(failure)) return 'PLAYBACK_ERROR';
  return failure.noAnswer ? 'NETWORK_ERROR' : 'ERROR';
}
