import { createAudioEngine } from './engine';
import { createAudioPlaybackService } from './service';

/** Importing this file loads the audio library, so only pages that play audio should import it. */
export const audioPlaybackService = createAudioPlaybackService(createAudioEngine);
