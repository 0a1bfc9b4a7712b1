/*
 * Builds the player's parameters for the trailer of a title, or returns undefined if it has none
 * or is a trailer itself.
 */
import { V3_CONTENT_TYPE } from '#/constants/content';
import type { FullScreenPlayerParams } from '#/navigation/params';
import { hasTrailer } from '#/services/playUrls';
import type { ContentMeta } from '#/services/readers/title';

export function trailerOf(contentData: ContentMeta): FullScreenPlayerParams | undefined {
  const { contentId, contentType, title, coverImage } = contentData;
  if (contentType === V3_CONTENT_TYPE.TRAILER || !hasTrailer(contentData)) return undefined;
  // `contentId` is the title's own, so `playTrailer` is what sets this apart from playing the
  // title.
  return { contentId, contentType, contentTitle: title, coverImage, playTrailer: true };
}
