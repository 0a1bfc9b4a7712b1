import { useEffect, useState } from 'react';
import { useLatest } from '#/services/fetching/latest';
import { useRefresh } from '#/services/fetching/refresh';
import { fetchChannelData, type OpenedChannel } from '#/services/guide';
import { useNow } from '#/utils/clock';
import { dayOf } from '#/utils/dates';
import { onAirAt } from '#/utils/guide';

/** Returns the current programme. Fetches a new schedule when it is missing, for instance after midnight. */
export function useOnAir({ contentId, channelDay }: OpenedChannel['channel']) {
  const now = useNow();
  const [programmes, setProgrammes] = useState(channelDay);
  const onAir = onAirAt(now, programmes);
  const today = dayOf(now);
  const isUnknown = !onAir;
  const latest = useLatest();
  const load = () =>
    latest(fetchChannelData({ contentId })).then(
      (channel) => setProgrammes(channel.channelDay),
      () => {},
    );
  // biome-ignore lint/correctness/useExhaustiveDependencies: `today` fetches the new schedule after midnight
  useEffect(() => {
    if (isUnknown) load();
  }, [contentId, isUnknown, today]);
  useRefresh(load);
  return onAir;
}
