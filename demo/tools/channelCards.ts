/*
 * Builds the pictures of channels and the icons of sports as strings of markup, without touching a
 * page or the disk. Two tables under the same channel ids hold the symbol and the pair of colours.
 * Logos and cards both take their parts from them, so a channel looks alike in both. Logos and
 * icons are complete SVG documents, whereas a card is an SVG followed by HTML, so it has to be
 * shown inside a web page. A new channel needs an entry in both tables.
 */
import { at, disc, glow, line, many, shape, wash } from './ink';

/** Symbols of channels and stations, in a square of 100. */
const signs: Record<string, string> = {
  'mivo-news':
    '<g fill="none" stroke="#fff" stroke-width="4.5"><circle cx="50" cy="50" r="25"/><ellipse cx="50" cy="50" rx="11" ry="25"/><path d="M25 50L75 50M29 37L71 37M29 63L71 63"/></g>',
  'mivo-sports':
    disc(50, 50, 26, '#fff') +
    shape('M50 37L62 46L57.500 60L42.500 60L38 46Z', '#0b3b2a') +
    line('M50 37L50 25M62 46L74 42M57.500 60L65 70M42.500 60L35 70M38 46L26 42', '#0b3b2a', 3.4),
  'mivo-music':
    line('M40 68L40 32L70 26L70 62', '#fff', 5.5) +
    disc(32.5, 68, 9, '#fff') +
    disc(62.5, 62, 9, '#fff'),
  'mivo-cinema':
    shape('M26 44L74 44L74 72L26 72Z', '#fff') +
    shape('M25 40L72 27L74 34L27 47Z', '#fff') +
    line('M35 38L40 44M48 34L53 40.500M61 30.500L66 37', '#40140f', 4.5),
  'coast-fm':
    line('M22 44Q31 34 40 44T58 44T76 44M22 58Q31 48 40 58T58 58T76 58', '#fff', 5.5) +
    disc(50, 27, 6, '#ffe08a'),
  'city-fm': many(7, 1, (_, index) => {
    // Each bar is centred on y = 50. One that is 42 high starts at 50 - 21 = 29 and ends at 71.
    const high = [14, 28, 42, 24, 48, 32, 18][index] ?? 0;
    return `<rect x="${24 + index * 7.8}" y="${50 - high / 2}" width="4.800" height="${high}" rx="2.400" fill="#fff"/>`;
  }),
};

/**
 * The light colour comes first and the dark one second. Logo and card both rely on this order.
 */
const colours: Record<string, [string, string]> = {
  'mivo-news': ['#c90e0e', '#0c2a55'],
  'mivo-sports': ['#2bb673', '#0b3b2a'],
  'mivo-music': ['#ff5d8f', '#5c1d8a'],
  'mivo-cinema': ['#e0763a', '#6b1f2a'],
  'coast-fm': ['#169bc2', '#0b4a7a'],
  'city-fm': ['#ffb02e', '#c2410c'],
};

/**
 * The id of the gradient must match the url(#back) in the logo, or the square loses its fill.
 */
const face = (id: string) => {
  const [light = '', dark = ''] = colours[id] ?? [];
  return `<linearGradient id="back" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></linearGradient>`;
};

/**
 * The viewBox has the 100 units of the symbols, so they need no scaling. The id must be a key of
 * the symbol table, because there is no fallback here.
 */
export const logo = (id: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="200" viewBox="0 0 100 100">${face(id)}<rect width="100" height="100" fill="url(#back)"/>${signs[id]}</svg>\n`;

/** The picture of a channel on cards. The app writes the programme on the lower half. */
export const channelCard = (id: string, name: string, width: number, height: number) => {
  const [light = '', dark = ''] = colours[id] ?? [];
  // Glow, rings and symbol share this centre. On a card of 800 x 450 it is at 576 and 202.5, and
  // the symbol's square of 324 starts half its size before that, at 414 and 40.5.
  const x = width * 0.72;
  // The texts are placed absolutely, so the parent must be positioned and start at the same corner
  // as the SVG. Only the first space of the name becomes a line break.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
    ${wash([0, 0, width, height], [dark, '#060713'], 'x1="0" y1="0" x2="1" y2="1"')}
    ${glow(x, height * 0.45, height * 0.8, light, 0.75)}
    ${many(6, 2, (_, index) => `<circle cx="${x}" cy="${height * 0.45}" r="${height * (0.26 + index * 0.11)}" fill="none" stroke="#fff" stroke-width="2" opacity="${0.4 - index * 0.06}"/>`)}
    ${at(x - height * 0.36, height * 0.09, height * 0.72, signs[id] ?? '')}
  </svg>
  <div style="position:absolute;left:${width * 0.06}px;top:${height * 0.23}px;color:#fff;font:800 ${height * 0.14}px/1.05 Montserrat">${name.replace(' ', '<br>')}</div>
  <div style="position:absolute;left:${width * 0.06}px;top:${height * 0.11}px;color:#fff;background:#c90e0e;border-radius:6px;padding:5px 12px;font:800 ${height * 0.05}px Montserrat;letter-spacing:.12em">LIVE</div>`;
};

/** White line drawings for the rail of sports. */
const icon = (content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 48 48" fill="none" stroke="#fff" stroke-width="2.600" stroke-linecap="round" stroke-linejoin="round">${content}</svg>\n`;

export const sportIcons: Record<string, string> = {
  football: icon(
    '<circle cx="24" cy="24" r="18"/><path d="M24 16l8 6-3 9H19l-3-9zM24 16V6M32 22l9-3M29 31l6 8M19 31l-6 8M16 22l-9-3"/>',
  ),
  cycling: icon(
    '<circle cx="11" cy="32" r="8"/><circle cx="37" cy="32" r="8"/><path d="M11 32l8-16h13l5 16M19 16l6 16 7-16M16 12h6M32 16l-2-6h5M11 32h14"/>',
  ),
  boxing: icon(
    '<path d="M12 30V17c0-6 5-9 12-9s13 3 13 10c0 5-3 7-4 12v2H12zM12 24c-5 0-5-9 0-9 5 0 9 2 12 7M13 32v8h20v-8"/>',
  ),
  athletics: icon(
    '<circle cx="31" cy="8" r="4"/><path d="M14 18l8-4 7 3-6 10 8 6-2 11M23 27l-5 9H7M29 17l4 6h7"/>',
  ),
  basketball: icon(
    '<circle cx="24" cy="24" r="18"/><path d="M6 24h36M24 6v36M11 11c9 7 9 19 0 26M37 11c-9 7-9 19 0 26"/>',
  ),
  'motor-racing': icon(
    '<path d="M5 31l3-9 9-2 5-7h11l6 8 5 2v8h-4M15 31h16"/><circle cx="11" cy="32" r="4.500"/><circle cx="35" cy="32" r="4.500"/>',
  ),
};

/**
 * Derived from the symbols, so a new symbol gets its logo drawn without another list to maintain.
 */
export const logoIds = Object.keys(signs);
