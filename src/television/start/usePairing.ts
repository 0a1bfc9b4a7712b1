import { useCallback, useState } from 'react';
import { fetchPairedSession, fetchPairingCode, type PairingCode } from '#/services/devices';
import { useLatest } from '#/services/latest';
import { usePoll } from '#/services/poll';
import { useAppSelector } from '#/store';
import type { SessionRecord } from '#/store/records';
import { selectQrCodeImages } from '#/store/selectors';

/** Seconds between two questions, unless the platform wants it otherwise. */
const USUAL_INTERVAL = 10;

/** Gets a code for the television, and asks whether a phone has confirmed it, as long as the page is open. */
export function usePairing(onPaired: (session: SessionRecord) => void) {
  const latest = useLatest();
  const [pairing, setPairing] = useState<PairingCode & { television?: object }>({});

  const askForCode = useCallback(async () => {
    const television = { last_usage: Date.now() };
    const code = await latest(fetchPairingCode(television));
    setPairing({ ...code, television });
  }, [latest]);

  const { television } = pairing;
  const { refereshInterval } = useAppSelector(selectQrCodeImages) ?? {};
  const [isPaired, setPaired] = useState(false);
  usePoll(async () => television && fetchPairedSession(television), {
    isOn: !!television && !isPaired,
    every: (refereshInterval || USUAL_INTERVAL) * 1000,
    onAnswer: (session) => {
      if (!session.tokenDetails.accessToken) return;
      setPaired(true);
      onPaired(session);
    },
  });

  return { pairing, askForCode };
}
