import { normalize, normalizeFont } from '#/components';
import platformFlags from '#/platform/flags';

/** Viewers watch tablets and laptops from further away than phones, so the controls have to be larger. */
const ENLARGEMENT = platformFlags.isTab ? 1.35 : 1;

/** `normalize` for the player's controls. */
export const scaled = (length: number) => normalize(length * ENLARGEMENT);
export const scaledFont = (size: number) => normalizeFont(size * ENLARGEMENT);

/** The usual size of an icon in the player's buttons. */
export const ICON = scaled(24);
