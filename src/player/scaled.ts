import { normalize, normalizeFont } from '#/components';
import platformFlags from '#/platform/flags';

/** Viewers watch tablets and laptops from further away than phones, so the controls have to be larger. */
const ENLARGEMENT = platformFlags.isTab ? 1.35 : 1;

export const scaled = (length: number) => normalize(length * ENLARGEMENT);
export const scaledFont = (size: number) => normalizeFont(size * ENLARGEMENT);

export const ICON = scaled(24);
