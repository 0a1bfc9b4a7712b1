import { normalize, normalizeFont } from '#/components';
import platformFlags from '#/platform/flags';

/** Viewers are further away from tablets and laptops (both are `isTab`) than from phones. */
const ENLARGEMENT = platformFlags.isTab ? 1.35 : 1;

export const scaled = (length: number) => normalize(length * ENLARGEMENT);
export const scaledFont = (size: number) => normalizeFont(size * ENLARGEMENT);

export const ICON = scaled(24);
