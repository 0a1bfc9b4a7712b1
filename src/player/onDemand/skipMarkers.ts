import { V3_CONTENT_TYPE } from '#/constants/content';
import type { TitlePart } from '#/services/readers/title';
import type { PlayerSkipMode } from '../constants';
import type { PlayerContent } from '../types';

/** If the backend doesn't say when the credits start, they are assumed to start after this share of an episode. */
const USUAL_CREDITS = 0.98;

interface Moment {
  content: PlayerContent;
  /** Seconds. */
  position: number;
  duration: number;
}

/** The credits can only be skipped if another episode follows. */
export function skipModeAt({ content, position, duration }: Moment): PlayerSkipMode {
  const { skipInfo, contentType, isLastEpisode } = content;
  const isIn = ({ startTime, endTime }: TitlePart = {}) =>
    startTime !== undefined && endTime !== undefined && startTime <= position && position < endTime;

  if (isIn(skipInfo?.skipRecap)) return 'RECAP';
  if (isIn(skipInfo?.skipIntro)) return 'INTRO';
  if (contentType !== V3_CONTENT_TYPE.EPISODE || isLastEpisode) return 'NONE';
  const credits = {
    startTime: duration * USUAL_CREDITS,
    endTime: duration,
    ...skipInfo?.skipCredit,
  };
  return isIn(credits) ? 'CREDIT' : 'NONE';
}
