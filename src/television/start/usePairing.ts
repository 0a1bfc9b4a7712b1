import { useCallback, useEffect, useState } from 'react';
import { fetchPairedSession, fetchPairingCode, type PairingCode } from '#/services/devices';
import { useLatest } from '#/services/latest';
import { store } from '#/store';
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
  useEffect(() => {
    if (!television) return;
    const { refereshInterval } = selectQrCodeImages(store.getState()) ?? {};
    const interval = (refereshInterval || USUAL_INTERVAL) * 1000;
    let timer: ReturnType<typeof setTimeout>;
    let isOver = false;

    const ask = async () => {
      // An answer that doesn't come is as good as "not yet".
      const session = await fetchPairedSession(television).catch(() => undefined);
      if (isOver) return;
      if (session?.tokenDetails.accessToken) onPaired(session);
      else timer = setTimeout(ask, interval);
    };
    timer = setTimeout(ask, interval);
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [television, onPaired]);

  return { pairing, askForCode };
}
