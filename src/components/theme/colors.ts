/**
 * Most keys spell their value: six digits for the colour and sometimes two for the opacity. For another opacity, styles
 * append two digits to a six-digit colour: `${COLORS.COLOR_000000}59`.
 */
export const COLORS = {
  TRANSPARENT: 'transparent',
  COLOR_SWITCH_BG: '#1A222B',

  COLOR_000000: '#000000',
  COLOR_00000000: '#00000000',
  COLORS_0000006B: '#0000006B',
  COLOR_00000080: '#00000080',
  COLOR_000000B3: '#000000B3',
  COLOR_000000CC: '#000000CC',
  COLOR_000000D9: '#000000D9',
  COLOR_001122: '#001122',
  COLOR_00112200: '#00112200',
  COLOR_001122E6: '#001122E6',
  COLOR_030A1AB2: '#030A1AB2',
  COLOR_091E38: '#091E38',
  COLOR_091E38E5: '#091E38E5',
  COLOR_0B1C34: '#0B1C34',
  COLOR_101519: '#101519',
  COLOR_101823: '#101823',
  COLOR_13191ECC: '#13191ECC',
  COLOR_169BC2: '#169BC2',
  COLOR_1B7F69: '#1B7F69',
  COLOR_1BD8FD: '#1BD8FD',
  COLOR_1C062890: '#1C062890',
  COLOR_1E2A44: '#1E2A44',
  COLOR_1F6FD0: '#1F6FD0',
  COLOR_2680EB: '#2680EB',
  COLOR_2A3742: '#2A3742',
  COLORS_31D37F: '#31D37F',
  COLOR_313131: '#313131',
  COLOR_333333CC: '#333333CC',
  COLOR_380460: '#380460',
  COLOR_384659: '#384659',
  COLOR_384753: '#384753',
  COLOR_3FBA9E: '#3FBA9E',
  COLOR_51617B: '#51617B',
  COLOR_53687A: '#53687A',
  COLOR_5687E6CC: '#5687E6CC',
  COLOR_60D7FB: '#60D7FB',
  COLOR_667283: '#667283',
  COLOR_6C6C6C: '#6C6C6C',
  COLOR_8FA6B2: '#8FA6B2',
  COLOR_C7979B: '#C7979B',
  COLOR_C90E0E: '#C90E0E',
  COLOR_C9D0E7: '#C9D0E7',
  COLOR_D9D9D933: '#D9D9D933',
  COLOR_F2F2F7: '#F2F2F7',
  COLOR_F2F2F7CC: '#F2F2F7CC',
  COLOR_F74949: '#F74949',
  COLOR_FE1429: '#FE1429',
  COLOR_FF0000: '#FF0000',
  COLOR_FF7A7A: '#FF7A7A',
  COLOR_FFB400: '#FFB400',
  COLOR_FFDF00: '#FFDF00',
  COLOR_FFFFFF: '#FFFFFF',
  COLOR_FFFFFF0D: '#FFFFFF0D',
  COLOR_FFFFFF10: '#FFFFFF10',
  COLOR_FFFFFF1A: '#FFFFFF1A',
  COLOR_FFFFFF33: '#FFFFFF33',
  COLOR_FFFFFF4D: '#FFFFFF4D',
  COLOR_FFFFFF60: '#FFFFFF60',
  COLOR_FFFFFF66: '#FFFFFF66',
  COLOR_FFFFFF80: '#FFFFFF80',
  COLOR_FFFFFF90: '#FFFFFF90',
  COLOR_FFFFFF99: '#FFFFFF99',
  COLOR_FFFFFFCC: '#FFFFFFCC',
  COLOR_FFFFFFE5: '#FFFFFFE5',
  COLOR_FFFFFFE6: '#FFFFFFE6',
} as const;

/** Colours by role. A style that fits none of these roles takes its colour from `COLORS`. */
export const colors = {
  transparent: COLORS.TRANSPARENT,

  /** For texts and icons on dark backgrounds, from the most to the least prominent. */
  text: COLORS.COLOR_FFFFFF,
  textSoft: COLORS.COLOR_FFFFFFCC,
  textMuted: COLORS.COLOR_FFFFFF99,
  textFaint: COLORS.COLOR_FFFFFF66,

  textOnLight: COLORS.COLOR_000000,

  /** Backgrounds: first the page, then the rows, cards and buttons on it, each a little lighter. */
  background: COLORS.COLOR_000000,
  surfaceLow: COLORS.COLOR_FFFFFF0D,
  surface: COLORS.COLOR_FFFFFF1A,
  surfaceHigh: COLORS.COLOR_FFFFFF33,

  /** For white backgrounds and for borders that stand out. */
  light: COLORS.COLOR_FFFFFF,
  /** The background of pictures that are missing or still loading. */
  picture: COLORS.COLOR_SWITCH_BG,
  /** A half-transparent layer that darkens what is behind a dialog or a text. */
  shade: COLORS.COLOR_000000B3,

  line: COLORS.COLOR_FFFFFF1A,
  lineStrong: COLORS.COLOR_FFFFFF33,

  accent: COLORS.COLOR_2680EB,
  /** Marks the element that has the focus. */
  highlight: COLORS.COLOR_60D7FB,
  success: COLORS.COLORS_31D37F,
  warning: COLORS.COLOR_FFB400,
  danger: COLORS.COLOR_F74949,
  /** For small red texts on a dark background, where `danger` is hard to read. */
  dangerText: COLORS.COLOR_FF7A7A,
  /** Backgrounds of white texts, which are hard to read on `accent`, `danger` and `success`. */
  accentGround: COLORS.COLOR_1F6FD0,
  dangerGround: COLORS.COLOR_C90E0E,
  successGround: COLORS.COLOR_1B7F69,
} as const;
