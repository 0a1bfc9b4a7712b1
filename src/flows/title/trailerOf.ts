import { V3_CONTENT_TYPE } from '#/constants/content';
import type { PlayerParams, SoldTitle } from '#/navigation/params';
import type { ContentMeta } from '#/services/content';

/** What opens the player with the trailer of a title. Only films have one that it can play. */
export function trailerOf(contentData: ContentMeta & SoldTitle): PlayerParams | undefined {
  const { contentId, contentType, title, coverImage, trailerUrls } = contentData;
  if (contentType !== V3_CONTENT_TYPE.MOVIE || !trailerUrls?.playbackUrl) return undefined;
  return { contentId, contentType, contentTitle: title, coverImage, playTrailer: true };
}
