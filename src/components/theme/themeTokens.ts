export { COLORS, colors } from './colors';
export { FONTS } from './fonts';
export { textSizes, typography } from './typography';
