/*
 * Holds a table that maps the id of a title to the text, font, colour and position of its
 * lettering. Each entry goes through write, which splits the text into lines and turns the short
 * font id into a CSS family name and a font rule with the file inside. A reader of the table
 * therefore has what it needs to set the text without touching the font packages. Nothing is drawn
 * here; the entries are plain data, and settings left out stay undefined.
 */
import { type Font, familyName, fontFace } from './fonts';

/** The text and font of a title on its poster and cover. */
export type Lettering = {
  /**
   * One string for each printed line: "Harbour|Lights" becomes two, while "WARD NINE" has no bar
   * and stays one.
   */
  lines: string[];
  /**
   * The family name for CSS, such as "Playfair Display", not the package id. It matches the name
   * declared in face, which is what connects the two.
   */
  font: string;
  /**
   * The complete font-face rule with the font as base64 data. It has to be in the page's styles
   * before font has any effect.
   */
  face: string;
  /**
   * If left out, face is made with weight 400 and this stays undefined, so text without a weight
   * should be set in 400 as well.
   */
  weight?: number;
  colour: string;
  place: 'top' | 'bottom';
  /**
   * The entries here use values from 0.04 to 0.12.
   */
  spacing?: number;
  /** Darkens the picture behind the text. */
  shadow?: boolean;
  credit: string;
};

/**
 * The weight in more is used twice: it picks the font file for face and is then copied into the
 * result. The spread comes last, so anything in more wins over the values set above it; a face
 * given there would replace the one just built.
 */
const write = (
  text: string,
  font: Font,
  colour: string,
  place: Lettering['place'],
  credit: string,
  more: Partial<Lettering> = {},
): Lettering => ({
  lines: text.split('|'),
  font: familyName(font),
  face: fontFace(font, more.weight),
  colour,
  place,
  credit,
  ...more,
});

/**
 * For a dark title on a light picture, such as two-left-shoes, where darkening behind the text
 * would make it harder to read. Other entries leave shadow undefined, which is not the same as
 * false.
 */
const bright = { shadow: false };

/**
 * The table is built while the module loads, and each entry reads its font file. The first import
 * on a machine therefore waits for npm to install the fonts, and a failed install makes the import
 * itself fail. Looking up an id that has no entry gives undefined, although the type promises a
 * Lettering.
 */
export const letterings: Record<string, Lettering> = {
  'harbour-lights': write(
    'Harbour|Lights',
    'playfair-display',
    '#fff3d6',
    'bottom',
    'They stay awake so that others come home',
    { weight: 700 },
  ),
  'night-ferry': write('NIGHT|FERRY', 'anton', '#eef6f2', 'bottom', 'Ninety-one boarded', {
    spacing: 0.04,
  }),
  'glass-mountain': write(
    'GLASS|MOUNTAIN',
    'cinzel',
    '#ffffff',
    'bottom',
    'One rope. Three days. No way to share it',
    { weight: 700 },
  ),
  'copper-vault': write(
    'THE COPPER|VAULT',
    'staatliches',
    '#ffc79b',
    'bottom',
    'Eleven seconds a year',
  ),
  'red-dust-highway': write(
    'RED DUST|HIGHWAY',
    'bebas-neue',
    '#ffe9bd',
    'top',
    'Next petrol 800 km',
  ),
  'long-rains': write(
    'The Long|Rains',
    'dm-serif-display',
    '#fff1da',
    'bottom',
    'Forty days. One umbrella',
  ),
  'orbit-nine': write('ORBIT|NINE', 'righteous', '#f3f8ff', 'bottom', 'Somebody kept the garden', {
    spacing: 0.06,
  }),
  'savannah-dawn': write(
    'Savannah|Dawn',
    'marcellus',
    '#fff6dc',
    'top',
    'Two hundred first lights',
  ),
  'last-train-kisima': write(
    'Last Train|to Kisima',
    'special-elite',
    '#fdf3d7',
    'top',
    'The signal turned green',
  ),
  'paper-lanterns': write('Paper|Lanterns', 'pacifico', '#fff0cf', 'top', 'Where do wishes go?'),
  'deep-blue-giants': write(
    'DEEP BLUE|GIANTS',
    'josefin-sans',
    '#f2ffff',
    'bottom',
    'One song, one ocean',
    { weight: 700 },
  ),
  'rooftop-radio': write('ROOFTOP|RADIO', 'bungee', '#fff5d8', 'top', 'Now broadcasting, sorry'),
  'north-of-winter': write(
    'NORTH|OF WINTER',
    'josefin-sans',
    '#ffffff',
    'top',
    'He came back alone',
    { weight: 700, spacing: 0.05 },
  ),
  'kite-season': write(
    'Kite|Season',
    'fredoka',
    '#ffffff',
    'bottom',
    'The wind arrives on Tuesday',
    { weight: 700 },
  ),
  'moonlit-market': write(
    'The Moonlit|Market',
    'yeseva-one',
    '#ffe9c9',
    'top',
    'Everything here was lost',
  ),
  'quiet-orchestra': write(
    'The Quiet|Orchestra',
    'playfair-display',
    '#fff0d2',
    'top',
    'What does music look like?',
    { weight: 700 },
  ),
  'two-left-shoes': write(
    'TWO LEFT|SHOES',
    'limelight',
    '#1d3b47',
    'top',
    'He told them he could dance',
    bright,
  ),
  'beneath-the-lagoon': write(
    'BENEATH|THE LAGOON',
    'special-elite',
    '#eef2c0',
    'top',
    'Number nine has a light on',
  ),
  'dark-tides': write('DARK|TIDES', 'bebas-neue', '#ffffff', 'top', 'A Mivo original series', {
    spacing: 0.08,
  }),
  'daily-kitchen': write(
    'Daily|Kitchen',
    'pacifico',
    '#fff8e3',
    'top',
    'One pot, one basket, half an hour',
  ),
  'signal-hill': write(
    'SIGNAL|HILL',
    'josefin-sans',
    '#fff4f0',
    'bottom',
    'This is tomorrow’s news',
    { weight: 700, spacing: 0.12 },
  ),
  'mama-zawadi': write(
    'Mama Zawadi|Investigates',
    'righteous',
    '#fff3d6',
    'top',
    'She already knows',
  ),
  'ward-nine': write('WARD NINE', 'archivo-black', '#eafff7', 'top', 'Four in the morning'),
  'tembo-and-friends': write(
    'Tembo|& Friends',
    'fredoka',
    '#ffffff',
    'top',
    'Big for everything else',
    { weight: 700 },
  ),
  'house-of-indigo': write(
    'House of|Indigo',
    'abril-fatface',
    '#fff0d2',
    'bottom',
    'Zanzibar, 1911',
  ),
  'lantern-rock': write(
    'LANTERN|ROCK',
    'marcellus',
    '#fdf3d0',
    'bottom',
    'Two keepers. Three handwritings',
    { spacing: 0.05 },
  ),
  'backbeat-city': write('BACKBEAT|CITY', 'monoton', '#fff0fb', 'top', 'Everybody hums it'),
  'sports_final-whistle': write(
    'FINAL|WHISTLE',
    'anton',
    '#ffffff',
    'top',
    'The night the lights went out',
  ),
  'sports_mountain-stage': write(
    'MOUNTAIN|STAGE',
    'archivo-black',
    '#ffffff',
    'top',
    'Twenty-one bends',
  ),
  sports_counterpunch: write(
    'COUNTERPUNCH',
    'anton',
    '#fff1e3',
    'bottom',
    'She learned it from him',
  ),
  'sports_marathon-queens': write(
    'Marathon|Queens',
    'abril-fatface',
    '#fff6dc',
    'top',
    'Up at four',
  ),
  'sports_court-kings': write(
    'COURT|KINGS',
    'permanent-marker',
    '#fff6e3',
    'bottom',
    'Losers hang the nets',
  ),
  sports_apex: write(
    'APEX',
    'archivo-black',
    '#ffffff',
    'top',
    'Four countries. One barn-built car',
    { spacing: 0.1 },
  ),
};
