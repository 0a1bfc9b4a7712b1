import { V3_CONTENT_TYPE } from '#/constants/content';
import type { TitlePart } from '#/services/records/title';
import type { PlayerSkipMode } from './constants';
import type { PlayerContent } from './types';

/** The share of an episode after which its credits run, where the platform doesn't name them. */
const USUAL_CREDITS = 0.98;

interface Place {
  content: PlayerContent;
  /** Seconds. */
  position: number;
  duration: number;
}

/** Which part that can be skipped lies at a place. The credits lead on to the next episode. */
export function skipModeAt({ content, position, duration }: Place): PlayerSkipMode {
  const { skipInfo, contentType, isLastEpisode } = content;
  const isIn = ({ startTime, endTime }: TitlePart = {}) =>
    startTime !== undefined && endTime !== undefined && startTime <= position && position < endTime;

  if (isIn(skipInfo?.skipRecap)) return 'RECAP';
  if (isIn(skipInfo?.skipIntro)) return 'INTRO';
  if (contentType !== V3_CONTENT_TYPE.EPISODE || isLastEpisode) return 'NONE';
  const credits = skipInfo?.skipCredit ?? {
    startTime: duration * USUAL_CREDITS,
    endTime: duration,
  };
  return isIn(credits) ? 'CREDIT' : 'NONE';
}
