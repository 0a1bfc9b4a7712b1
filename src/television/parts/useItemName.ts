import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import { V3_CONTENT_TYPE } from '#/constants/content';
import { fetchContentData } from '#/services/content';
import { useLatest } from '#/services/fetching/latest';
import { fetchOpenedChannel } from '#/services/guide';
import type { RailItem } from '#/services/records/railItem';

async function fetchName({ id: contentId, contentType = '', eventId }: Partial<RailItem>) {
  if (contentType !== V3_CONTENT_TYPE.LIVE) {
    return (await fetchContentData({ contentId: contentId ?? '', contentType })).title;
  }
  const { channel, wanted } = await fetchOpenedChannel({ contentId, eventId });
  return wanted?.title ?? channel.title;
}

/**
 * Search results and similar titles may come to televisions as pictures without names. Screen readers need a name, so
 * it is fetched if one is on.
 */
export function useItemName({ id, contentType, eventId }: RailItem, title?: string) {
  const latest = useLatest();
  const [name, setName] = useState<string>();
  const isUnnamed = !title;

  useEffect(() => {
    if (!isUnnamed) return;
    const ask = async () =>
      (await AccessibilityInfo.isScreenReaderEnabled())
        ? fetchName({ id, contentType, eventId })
        : undefined;
    latest(ask()).then(setName, () => setName(undefined));
  }, [isUnnamed, id, contentType, eventId, latest]);

  return title || name;
}
