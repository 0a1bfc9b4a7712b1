import { V3_CONTENT_TYPE } from '#/constants/content';
import { useText } from '#/localisation';
import type { ContentMeta } from '#/services/records/title';
import { useAppSelector } from '#/store';
import { selectIsSignedIn, selectSubscriptions } from '#/store/selectors';
import { placeOfEpisode } from '#/utils/text';
import { useAccess } from '../subscription';
import type { Resume } from './useResume';

/** "Watch Now", "Rent Now", or where the viewer goes on: "Resume S2 E3". */
export function useWatchLabel(contentData: ContentMeta, resume: Resume) {
  const text = useText();
  const access = useAccess(contentData);
  // Whoever has paid isn't asked to while their packs are still on the way.
  const isCertain = useAppSelector(
    (state) => !selectIsSignedIn(state) || !!selectSubscriptions(state),
  );
  const isSeries = contentData.contentType === V3_CONTENT_TYPE.SERIES;
  if (access === 'buyTitle' && isCertain) return text(isSeries ? 'watch' : 'rent_now');
  if (!resume.isResumeContent) return text('watch');
  return `${text('resume')} ${placeOfEpisode(resume.recentContentWatched ?? {})}`.trim();
}
