import { ServiceFailure } from '#/services/failures';
import type { FailurePrompt } from '../constants';

/** What tells the viewer why something can't be played. */
export const promptFor = (failure: unknown): FailurePrompt =>
  failure instanceof ServiceFailure && failure.noAnswer ? 'NETWORK_ERROR' : 'PLAYBACK_ERROR';
