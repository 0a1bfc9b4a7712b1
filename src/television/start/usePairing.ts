/*
 * Gets a pairing code for a television and polls until another device has confirmed it. The same
 * `television` object goes into the code request and its status requests, and its `last_usage`
 * also dates the code. An answer leads to the device limit page, to `onPaired` or, after the
 * code's life, to a new code.
 */
import { useCallback, useState } from 'react';
import { useAppNavigation } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { deviceLimitOf, holdSignIn } from '#/services/deviceLimit';
import { getSmartTvCode, getSmartTvStatus } from '#/services/devices';
import type { ServiceFailure } from '#/services/failures';
import { useLatest } from '#/services/fetching/latest';
import { usePoll } from '#/services/fetching/poll';
import type { PairingCode } from '#/services/readers/device';
import { useAppSelector } from '#/store';
import { selectQrCodeImages } from '#/store/selectors';
import type { SessionRecord } from '#/store/types';

/** Seconds between two status requests, if the backend doesn't set an interval. */
const USUAL_INTERVAL = 10;

/** Milliseconds after which a pairing code expires. */
const CODE_LIFE = 10 * 60 * 1000;

export function usePairing(onPaired: (session: SessionRecord) => void) {
  const latest = useLatest();
  const navigation = useAppNavigation();
  const [pairing, setPairing] = useState<PairingCode & { television?: { last_usage: number } }>({});

  const askForCode = useCallback(async () => {
    const television = { last_usage: Date.now() };
    const code = await latest(getSmartTvCode(television));
    // Set only after the request succeeds, so the old code stays visible and is still polled until
    // then.
    setPairing({ ...code, television });
  }, [latest]);

  const { television } = pairing;
  const { refereshInterval } = useAppSelector(selectQrCodeImages) ?? {};
  const [isPaired, setPaired] = useState(false);
  // A failure becomes an ordinary answer, so that `onAnswer` can look for a device limit in it.
  const ask = async () =>
    television && getSmartTvStatus(television).catch((failure: ServiceFailure) => failure);
  // An interval of 0 counts as missing, too, and gives 10 * 1000 milliseconds.
  usePoll(ask, {
    isOn: !!television && !isPaired,
    every: (refereshInterval || USUAL_INTERVAL) * 1000,
    onAnswer: (answer) => {
      const limit = deviceLimitOf(answer);
      if (limit) {
        holdSignIn({ ...limit, onSignedIn: onPaired });
        navigation.replace(routeNames.MANAGE_DEVICES, { fromLimitReached: true });
      } else if ('tokenDetails' in answer && answer.tokenDetails.accessToken) {
        // Ends the polling, because `television` stays set.
        setPaired(true);
        onPaired(answer);
      } else if (television && Date.now() > television.last_usage + CODE_LIFE) {
        // An expired code is replaced only after one more status request, because a phone may have confirmed it at the
        // last moment.
        askForCode().catch(() => {});
      }
    },
  });

  return { pairing, askForCode };
}
