/** The app's logo as SVG. Drawings that use it need `brand` in their `defs`. */

const brand =
  '<linearGradient id="brand" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#FE1429"/><stop offset=".5" stop-color="#A83BB5"/><stop offset="1" stop-color="#1BD8FD"/></linearGradient>';

/** A heart around a play symbol, on a grid of 80. */
const heart =
  'M40 78C18 63 6 48 6 32 6 18 16 9 27 9c6 0 10.5 3 13 7.5C42.5 12 47 9 53 9c11 0 21 9 21 23 0 16-12 31-34 46Z';
const playMark = 'M33 28.5v23L52 40Z';

const mark = `<path d="${heart}" fill="url(#brand)"/><path d="${playMark}" fill="#fff" stroke="#fff" stroke-width="4" stroke-linejoin="round"/>`;

const letters =
  '<g fill="none" stroke="#fff" stroke-width="11" stroke-linecap="round" stroke-linejoin="round"><path d="M12 74V48a15 15 0 0 1 30 0V74M42 48a15 15 0 0 1 30 0V74M96 36V74M96 15v.1M118 36L136 74 154 36"/><circle cx="185" cy="54" r="19.5"/></g>';

/** The heart and the name, on a grid of 300 by 90. */
const wordmark = `<g transform="translate(4 3)">${mark}</g><g transform="translate(88 5)">${letters}</g>`;

/** Shown by `public/index.html` until the app has loaded, and then by `src/platform/startLogo`. */
const startLogo = `<svg class="logo" viewBox="0 0 300 90" aria-hidden="true"><defs>${brand}</defs>${wordmark}</svg>`;

module.exports = { brand, heart, mark, playMark, startLogo, wordmark };
