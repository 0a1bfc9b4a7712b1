import { useEffect, useState } from 'react';
import type { railParser } from '#/components';
import { V3_CONTENT_TYPE } from '#/constants/content';
import { mayReadOut } from '#/platform/screenReader';
import { fetchContentData } from '#/services/content';
import { useLatest } from '#/services/fetching/latest';
import { fetchOpenedChannel } from '#/services/guide';
import type { RailItem } from '#/services/readers/railItem';

async function fetchName({ id: contentId, contentType = '', eventId }: Partial<RailItem>) {
  if (contentType !== V3_CONTENT_TYPE.LIVE) {
    return (await fetchContentData({ contentId: contentId ?? '', contentType })).title;
  }
  const { channel, wanted } = await fetchOpenedChannel({ contentId, eventId });
  return wanted?.title ?? channel.title;
}

/**
 * Search results and similar titles may come to televisions as pictures without names. The name is fetched if the
 * viewer needs it: for a screen reader, or in place of a missing picture.
 */
export function useItemName(
  { id, contentType, eventId }: RailItem,
  { title, contentImageUri }: ReturnType<typeof railParser>['cardData'],
) {
  const latest = useLatest();
  const [name, setName] = useState<string>();
  const isNamed = !!title;
  const hasPicture = !!contentImageUri;

  useEffect(() => {
    setName(undefined);
    if (isNamed || (hasPicture && !mayReadOut())) return undefined;
    latest(fetchName({ id, contentType, eventId })).then(setName, () => {});
    return latest.cancel;
  }, [isNamed, hasPicture, id, contentType, eventId, latest]);

  return title || name;
}
