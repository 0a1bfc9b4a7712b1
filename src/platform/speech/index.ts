import { requireOptionalNativeModule } from 'expo';
import type { ExpoSpeechRecognitionModule } from 'expo-speech-recognition';
import platformFlags from '#/platform/flags';
import { type Hearing, type Listening, quietErrors } from './types';

export type * from './types';

/** Apple's televisions have none. The package itself would fail there as soon as it is loaded. */
const recogniser = requireOptionalNativeModule<typeof ExpoSpeechRecognitionModule>(
  'ExpoSpeechRecognition',
) as typeof ExpoSpeechRecognitionModule;

export const canListen = () => !!recogniser?.isRecognitionAvailable();

/** Asks the viewer if need be; false once they refused. On iPhones recognising speech has a permission of its own. */
export async function askForMicrophone() {
  return (await recogniser.requestPermissionsAsync()).granted;
}

/** The level from which a sound counts; both systems measure from -2 to 10. */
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
