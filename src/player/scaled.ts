import { normalize, textSizes } from '#/components';
import platformFlags from '#/platform/flags';

/** Viewers are further away from tablets and laptops (both are `isTab`) than from phones. */
const ENLARGEMENT = platformFlags.isTab ? 1.35 : 1;

export const scaled = (length: number) => normalize(length * ENLARGEMENT);

// Less than `ENLARGEMENT`, because `textSizes` are already larger on tablets.
const textFactor = platformFlags.isTab ? 1.25 : 1;
const scaledText = (size: number) => Math.round(size * textFactor);

export const playerTextSizes = {
  tiny: scaledText(textSizes.tiny),
  small: scaledText(textSizes.small),
  regular: scaledText(textSizes.regular),
  heading: scaledText(textSizes.heading),
  title: scaledText(textSizes.title),
};

export const ICON = scaled(24);
