import { V3_CONTENT_TYPE } from '#/constants/content';
import type { PlayerSkipMode } from './constants';
import type { PlayerContent, SkipMarker } from './types';

/** Which part that can be skipped lies at a position. The credits lead on to the next episode. */
export function skipModeAt(
  position: number,
  { skipInfo, contentType }: PlayerContent,
): PlayerSkipMode {
  const isIn = ({ startTime, endTime }: SkipMarker = {}) =>
    startTime !== undefined && endTime !== undefined && startTime <= position && position < endTime;

  if (isIn(skipInfo?.skipRecap)) return 'RECAP';
  if (isIn(skipInfo?.skipIntro)) return 'INTRO';
  if (isIn(skipInfo?.skipCredit) && contentType === V3_CONTENT_TYPE.EPISODE) return 'CREDIT';
  return 'NONE';
}
