import { useText } from '#/localisation';
import type { ContentMeta } from '#/services/readers/title';
import { episodeCode } from '#/utils/text';
import { useAccess } from '../subscription';
import type { Resume } from './useResume';

/** Returns the text of the play button: "Watch Now", "Rent Now" or, after an interruption, "Resume S2 E3". */
export function useWatchLabel(contentData: ContentMeta, resume: Resume) {
  const text = useText();
  const access = useAccess(contentData);
  if (access === 'buyTitle') return text('rent_now');
  if (!resume.isResumeContent) return text('watch');
  return `${text('resume')} ${episodeCode(resume.recentContentWatched ?? {})}`.trim();
}
