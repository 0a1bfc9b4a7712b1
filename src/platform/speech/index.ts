import { requireOptionalNativeModule } from 'expo';
import type { ExpoSpeechRecognitionModule } from 'expo-speech-recognition';
import platformFlags from '#/platform/flags';
import { type Hearing, type Listening, quietErrors } from './types';

export type * from './types';

/** Null on tvOS, which has no speech recognition. Importing the package itself would fail there. */
const recogniser = requireOptionalNativeModule<typeof ExpoSpeechRecognitionModule>(
  'ExpoSpeechRecognition',
) as typeof ExpoSpeechRecognitionModule;

export const canListen = () => !!recogniser?.isRecognitionAvailable();

/**
 * On iPhones this also asks for access to speech recognition. Resolves with false if the user refuses, or has refused
 * before.
 */
export async function askForMicrophone() {
  return (await recogniser.requestPermissionsAsync()).granted;
}

/** On a scale from -2 to 10. Quieter sounds count as silence. */
const AUDIBLE = platformFlags.isIOS ? 2 : 1;

export function listen({ onText, onSound, onEnd }: Hearing): Listening {
  let hasFailed = false;
  const subscriptions = [
    recogniser.addListener('volumechange', ({ value }) => value >= AUDIBLE && onSound()),
    recogniser.addListener('result', ({ results }) => onText(results[0]?.transcript ?? '')),
    recogniser.addListener('error', ({ error }) => {
      hasFailed = !quietErrors.includes(error);
    }),
    recogniser.addListener('end', () => {
      leave();
      onEnd(hasFailed);
    }),
  ];
  const leave = () => {
    for (const subscription of subscriptions) subscription.remove();
  };

  recogniser.start({
    lang: 'en-US',
    interimResults: true,
    volumeChangeEventOptions: { enabled: true, intervalMillis: 250 },
  });
  return {
    stop: () => recogniser.stop(),
    cancel: () => {
      leave();
      recogniser.abort();
    },
  };
}
