import platformFlags from '#/platform/flags';
import * as scaling from '../theme/scaling';
import { colors } from '../theme/themeTokens';

/** Fields are drawn for a phone in the hand. Across the room they have to be larger. */
const factor = platformFlags.isTV ? 1.9 : 1;

export const normalize = (length: number) => scaling.normalize(length * factor);
export const normalizeHeight = (length: number) => scaling.normalizeHeight(length * factor);
export const normalizeFont = (size: number) => scaling.normalizeFont(size * factor);

export const frameWidth = platformFlags.isTV ? scaling.normalize(3) : 1;
/** The frame of the field in use, whatever else it tells: whoever has a remote sees by it alone where they are. */
export const remoteFrame = platformFlags.isTV ? { borderColor: colors.light } : undefined;
