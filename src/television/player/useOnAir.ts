import { useEffect, useState } from 'react';
import { useLatest } from '#/services/fetching/latest';
import { useRefresh } from '#/services/fetching/refresh';
import { fetchChannelData, type OpenedChannel } from '#/services/guide';
import { useNow } from '#/utils/clock';
import { onAirAt } from '#/utils/guide';

/** Returns the current programme. Fetches a new schedule when it is missing, for instance after midnight. */
export function useOnAir({ contentId, channelDay }: OpenedChannel['channel']) {
  const [programmes, setProgrammes] = useState(channelDay);
  const onAir = onAirAt(useNow(), programmes);
  const isUnknown = !onAir;
  const latest = useLatest();
  const load = () =>
    latest(fetchChannelData({ contentId })).then(
      (channel) => setProgrammes(channel.channelDay),
      () => {},
    );
  // biome-ignore lint/correctness/useExhaustiveDependencies: `useRefresh` repeats a request that has failed
  useEffect(() => {
    if (isUnknown) load();
  }, [contentId, isUnknown]);
  useRefresh(load);
  return onAir;
}
