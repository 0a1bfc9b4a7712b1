import { V3_CONTENT_TYPE } from '#/constants/content';
import type { TitlePart } from '#/services/records/title';
import type { PlayerSkipMode } from './constants';
import type { PlayerContent } from './types';

/** The credits are assumed to start after this share of an episode if the platform doesn't say when they do. */
const USUAL_CREDITS = 0.98;

interface Place {
  content: PlayerContent;
  /** Seconds. */
  position: number;
  duration: number;
}

/** Returns which part of the title can be skipped at a position. Credits only count if another episode follows. */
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
