export { COLORS, colors } from './colors';
export { FONTS } from './fonts';
export { typography } from './typography';
