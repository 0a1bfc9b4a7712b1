import { V3_CONTENT_TYPE } from '#/constants/content';
import type { PlayerParams } from '#/navigation/params';
import { hasTrailer } from '#/services/playUrls';
import type { ContentMeta } from '#/services/records/title';

/** What opens the player with the trailer of a title. Only films have one that it can play. */
export function trailerOf(contentData: ContentMeta): PlayerParams | undefined {
  const { contentId, contentType, title, coverImage } = contentData;
  if (contentType !== V3_CONTENT_TYPE.MOVIE || !hasTrailer(contentData)) return undefined;
  return { contentId, contentType, contentTitle: title, coverImage, playTrailer: true };
}
