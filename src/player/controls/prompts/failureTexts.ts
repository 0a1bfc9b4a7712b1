/*
 * Holds the text keys for each failure; `PlayerModal` also uses its keys to tell which prompts the
 * back key can't close.
 */
import type { FailurePrompt } from '../../constants';

export const failureTexts: Record<FailurePrompt, { title: string; subTitle: string }> = {
  ERROR: {
    title: 'server_not_available',
    subTitle: 'server_temporarily_unavailable',
  },
  CONCURRENCY: { title: 'playback_restricted', subTitle: 'another_profile_streaming' },
  PLAYBACK_ERROR: { title: 'unable_to_play_content', subTitle: 'unexpected_error_occurred' },
  NETWORK_ERROR: { title: 'Network Connection Lost', subTitle: 'goes_on_when_connected' },
};
