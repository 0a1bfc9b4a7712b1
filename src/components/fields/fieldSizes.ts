import platformFlags from '#/platform/flags';
import * as scaling from '../theme/scaling';
import { colors } from '../theme/themeTokens';

/**
 * The lengths of fields are designed for phones. Televisions are seen from across the room, so their fields are
 * enlarged.
 */
const factor = platformFlags.isTV ? 1.9 : 1;

export const fieldLength = (length: number) => scaling.normalize(length * factor);
export const fieldHeight = (length: number) => scaling.normalizeHeight(length * factor);
export const fieldFont = (size: number) => scaling.normalizeFont(size * factor);

export const frameWidth = platformFlags.isTV ? scaling.normalize(3) : 1;
/**
 * The border of the focused field on televisions, where nothing else shows the focus. `FieldFrame` applies it last,
 * so that the red border of an error can't hide it.
 */
export const remoteFrame = platformFlags.isTV ? { borderColor: colors.light } : undefined;
