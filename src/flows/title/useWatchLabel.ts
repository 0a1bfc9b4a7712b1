import { V3_CONTENT_TYPE } from '#/constants/content';
import { useText } from '#/localisation';
import type { ContentMeta } from '#/services/readers/title';
import { episodeCode } from '#/utils/text';
import { useAccess } from '../subscription';
import type { Resume } from './useResume';

/**
 * Returns the text of the play button: "Watch Now", "Rent Now" or, after an interruption, "Resume S2 E3". Of a series
 * only seasons are for rent, and the viewer may have rented the one that resumes.
 */
export function useWatchLabel(contentData: ContentMeta, resume: Resume) {
  const text = useText();
  const access = useAccess(contentData);
  const isSeries = contentData.contentType === V3_CONTENT_TYPE.SERIES;
  if (access === 'buyTitle' && !isSeries) return text('rent_now');
  if (!resume.isResumeContent) return text('watch');
  return `${text('resume')} ${episodeCode(resume.recentContentWatched ?? {})}`.trim();
}
