import { isRefusal, ServiceFailure } from '#/services/failures';
import type { FailurePrompt } from '../constants';

/** Returns the prompt that explains a failure to the viewer. */
export function promptFor(failure: unknown): FailurePrompt {
  if (!(failure instanceof ServiceFailure) || isRefusal(failure)) return 'PLAYBACK_ERROR';
  return failure.noAnswer ? 'NETWORK_ERROR' : 'ERROR';
}
