/*
 * Sends an analytics event with the title, id and content type; `details` comes last, so it can
 * override them.
 */
import { logGAEvent } from '#/analytics';
import type { Player } from '../types';

export const logPlayerEvent = (
  { metaData: { title, contentId }, videoType }: Player,
  name: string,
  details: object,
) =>
  logGAEvent(name, {
    title_name: title ?? '',
    title_id: contentId ?? '',
    content_type: videoType === 'live' ? 'LIVE' : 'VOD',
    ...details,
  });
