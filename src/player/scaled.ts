import { normalize, normalizeFont } from '#/components';
import platformFlags from '#/platform/flags';

/** Tablets and laptops stand further away than a phone in the hand. */
const ENLARGEMENT = platformFlags.isTab ? 1.35 : 1;

/** `normalize` for what is drawn over a picture. */
export const scaled = (length: number) => normalize(length * ENLARGEMENT);
export const scaledFont = (size: number) => normalizeFont(size * ENLARGEMENT);

/** The size of a button's icon over a picture. */
export const ICON = scaled(24);
