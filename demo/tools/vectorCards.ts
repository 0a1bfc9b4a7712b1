import type { Channel } from '../catalogue/channel';
import { disc, line, shape } from './ink';

/**
 * Pictures for the many channels and programmes of the guide. They are saved as SVG, because that makes all of them
 * together as small as a single poster.
 */

/** White symbols in a square of 100. There are several for each theme. */
const signs: Record<string, string[]> = {
  News: [
    line('M50 20a30 30 0 1 0 .1 0M20 50H80M50 20Q30 50 50 80Q70 50 50 20', '#fff', 5),
    line(
      'M24 26H68V76H32Q24 76 24 68ZM68 40H78V68Q78 76 68 76M34 38H58M34 50H58M34 62H50',
      '#fff',
      5,
    ),
    line('M50 18V52M34 40V48Q34 64 50 64T66 48V40M50 64V80M36 80H64', '#fff', 6),
  ],
  Sports: [
    line(
      'M34 22H66V42Q66 58 50 58T34 42ZM34 28H22Q22 44 36 46M66 28H78Q78 44 64 46M50 58V74M36 78H64',
      '#fff',
      5,
    ),
    line('M50 28a25 25 0 1 0 .1 0M50 28V18M42 18H58M50 53L62 42', '#fff', 5),
    line('M50 20a30 30 0 1 0 .1 0M30 28Q50 50 30 72M70 28Q50 50 70 72', '#fff', 5),
  ],
  Music: [
    line('M40 70V30L72 24V62', '#fff', 6) + disc(32, 70, 9, '#fff') + disc(64, 62, 9, '#fff'),
    line('M50 20a30 30 0 1 0 .1 0M50 34a16 16 0 0 1 16 16', '#fff', 5) + disc(50, 50, 7, '#fff'),
    line(
      'M24 36Q50 22 76 36Q50 50 24 36V66Q50 80 76 66V36M24 36L40 72M76 36L60 72M50 43V75',
      '#fff',
      4.5,
    ),
  ],
  Kids: [
    line('M52 16L74 40L46 66L30 36ZM52 16L46 66M30 36L74 40M46 66Q30 70 36 84', '#fff', 4.5),
    line('M20 58H80L70 76H30ZM50 58V22L72 50H50', '#fff', 5),
    shape('M50 18L59 40L83 42L64 57L70 80L50 67L30 80L36 57L17 42L41 40Z', '#fff'),
  ],
  Documentary: [
    line('M14 74L40 34L54 56L64 42L86 74Z', '#fff', 5) + disc(70, 26, 7, '#fff'),
    line('M26 76Q22 30 76 24Q76 74 34 70M26 76L56 44', '#fff', 5),
    line(
      'M14 40Q26 28 38 40T62 40T86 40M14 56Q26 44 38 56T62 56T86 56M14 72Q26 60 38 72T62 72T86 72',
      '#fff',
      5,
    ),
  ],
  Lifestyle: [
    line(
      'M22 44H78V62Q78 78 62 78H38Q22 78 22 62ZM16 44H84M40 34Q36 28 40 20M58 34Q54 28 58 20',
      '#fff',
      5,
    ),
    line('M50 82V46M50 58Q28 58 26 36Q48 34 50 58M50 48Q52 24 76 24Q76 48 50 48', '#fff', 5),
    line('M20 38H80V78H20ZM38 38V26H62V38M20 56H80', '#fff', 5),
  ],
  Entertainment: [
    line(
      'M20 50V74H80V50M30 74V82M70 74V82M30 58V34Q30 26 38 26H62Q70 26 70 34V58M20 50Q30 46 30 58H70Q70 46 80 50',
      '#fff',
      5,
    ),
    line(
      'M24 26Q50 34 76 26V50Q74 76 50 82Q26 76 24 50ZM36 44H44M56 44H64M38 58Q50 70 62 58',
      '#fff',
      5,
    ),
  ],
  Movies: [line('M22 44H78V78H22ZM22 44L20 34L74 20L77 31ZM36 30L42 39M54 25L60 34', '#fff', 5)],
  Talk: [line('M20 26H80V62H48L32 78V62H20Z', '#fff', 5)],
};

/** Returns a number that is always the same for a name, so that the name always gets the same picture. */
const numberOf = (name: string) =>
  [...name].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 99_991, 7);

const colours = (name: string) => {
  const hue = (numberOf(name) * 47) % 360;
  return [`hsl(${hue} 58% 42%)`, `hsl(${(hue + 50) % 360} 55% 15%)`];
};

const picture = (width: number, height: number, name: string, content: string) => {
  const [light, dark] = colours(name);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><linearGradient id="back" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></linearGradient><rect width="${width}" height="${height}" fill="url(#back)"/>${content}</svg>\n`;
};

const signFor = (name: string, [genre = '']: string[]) => {
  const choice = signs[genre] ?? signs.Entertainment ?? [];
  return choice[numberOf(name) % choice.length] ?? '';
};

const rings = (x: number, y: number, from: number) =>
  [0, 1, 2]
    .map(
      (index) =>
        `<circle cx="${x}" cy="${y}" r="${from * (1 + index * 0.5)}" fill="#fff" opacity=".07"/>`,
    )
    .join('');

/** Turns "Pwani 24" into "P24". Names of less than five letters stay unchanged. */
const initials = (name: string) => {
  const words = name.split(/[^\w]+/);
  if (words.length === 1) return name.length < 5 ? name : name.charAt(0);
  return words.map((word) => (/^\d/.test(word) ? word : word.charAt(0))).join('');
};

const lettering = (x: number, y: number, size: number, text: string, anchor = 'start') =>
  `<text x="${x}" y="${y}" font-family="Montserrat, Roboto, Arial, sans-serif" font-weight="800" font-size="${Math.round(size)}" fill="#fff" text-anchor="${anchor}">${text.replace('&', '&amp;')}</text>`;

export const vectorLogo = ({ title }: Channel) => {
  const letters = initials(title);
  const size = Math.min(44, 100 / letters.length);
  return picture(100, 100, title, lettering(50, 50 + size * 0.36, size, letters, 'middle'));
};

/** Splits a name into lines of up to nine letters, which fit next to the symbol. */
const linesOf = (name: string) => name.match(/\S.{0,8}(?!\S)/g) ?? [name];

/** Has the same "LIVE" label as the pictures of `channelCard`. The app writes the programme on the lower half. */
export const vectorChannelCard = ({ title, genres }: Channel) =>
  picture(
    320,
    180,
    title,
    rings(232, 78, 52) +
      `<g transform="translate(182 28)">${signFor(title, genres)}</g>` +
      '<rect x="20" y="20" width="42" height="19" rx="3" fill="#c90e0e"/>' +
      lettering(41, 33, 11, 'LIVE', 'middle') +
      linesOf(title)
        .map((line, index) => lettering(20, 65 + index * 27, 26, line))
        .join(''),
  );

/** Has no text, because the app writes the name of the programme on the card. */
export const programmeCard = (title: string, genres: string[]) =>
  picture(
    320,
    180,
    title,
    rings(160, 84, 60) +
      `<g transform="translate(106 30) scale(1.08)">${signFor(title, genres)}</g>`,
  );
