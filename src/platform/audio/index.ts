import { createAudioEngine } from './engine';
import { createAudioPlaybackService } from './service';

/** Loading this file readies the device's audio: only pages that play sound do. */
export const audioPlaybackService = createAudioPlaybackService(createAudioEngine);
