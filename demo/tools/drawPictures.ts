/**
 * Draws the pictures of `demo/pictures`: posters, covers, banners and channel cards.
 *
 *     npx tsx demo/tools/drawPictures.ts [part of a name]
 *
 * The results are committed, so only a change of the catalogue or the drawings needs this.
 */
import { execFileSync } from 'node:child_process';
import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import type { Page } from 'playwright-core';
import type { Channel } from '../catalogue/channel';
import { channels, televisionChannels } from '../catalogue/channels';
import { allEpisodes } from '../catalogue/contents';
import { slug } from '../catalogue/programmes';
import { titles } from '../catalogue/titles';
import { type Asked, languages, said } from '../platform/languages';
import { openPage } from './browser';
import { channelCard, logo, logoIds, sportIcons } from './channelCards';
import { fontFace } from './fonts';
import { type Lettering, letterings } from './letterings';
import { scenes } from './scenes';
import { still } from './stills';
import { programmeCard, vectorChannelCard, vectorLogo } from './vectorCards';

/**
 * Based on the folder of the script, so the result doesn't depend on where the command is started.
 */
const picturesFolder = path.join(__dirname, '../pictures');

/**
 * One picture to be photographed in the browser. Building it is cheap and has no side effects; the
 * work happens in save.
 */
type Picture = {
  /**
   * Path below the pictures folder. Its extension also selects the output format, and the command
   * line filter is matched against it.
   */
  file: string;
  width: number;
  height: number;
  /**
   * HTML for the main element. It may mix an SVG with positioned text.
   */
  content: string;
  /**
   * Quality of the WebP file. If it is missing, save uses 74.
   */
  quality?: number;
};

/** `centre` moves the middle of the scene to the right, to make room for text on the left. */
const drawing = (id: string, width: number, height: number, centre = 0.5) => {
  const scene = scenes[id];
  // Stops the run instead of saving an empty picture. The whole list is built before the first
  // screenshot, so a missing scene shows up early.
  if (!scene) throw new Error(`Nothing is drawn for ${id}`);
  // The scene is drawn for a different width, but the viewBox keeps the real one. With a width of
  // 800 and a centre of 0.7 the scene is 1120 wide, its middle lies at 560, and the part beyond
  // 800 is cut off.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${scene(width * centre * 2, height)}</svg>`;
};

/**
 * The ampersand must be replaced first, or the one in a fresh &lt; would be escaped again. This
 * suits text between tags, not attribute values.
 */
const escaped = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;');

/** The lines of the title. `fitLines` later enlarges each line to the available width. */
const titleLines = ({ lines, spacing = 0 }: Lettering, room: number, high: number) =>
  lines
    .map(
      (line) =>
        `<div class="line" data-room="${room}" data-high="${high}" style="letter-spacing:${spacing}em">${escaped(line)}</div>`,
    )
    .join('');

/**
 * Styles for the element around title and credit. The credit inherits colour and shadow but sets
 * its own font.
 */
const words = ({ font, weight = 400, colour, shadow = true }: Lettering) =>
  `color:${colour};font-family:'${font}';font-weight:${weight};line-height:.98;${shadow ? 'text-shadow:0 2px 14px rgba(0,0,0,.45)' : ''}`;

/**
 * The size is fixed, since fitLines only touches the lines of the title.
 */
const credit = (text: string, size: number) =>
  `<div style="font:800 ${size}px/1.5 Montserrat;letter-spacing:.2em;margin-top:11px;opacity:.85;text-transform:uppercase">${escaped(text)}</div>`;

const poster = (id: string, lettering: Lettering): Picture => {
  const [width, height] = [400, 600];
  const { place, shadow = true } = lettering;
  // The dark end has to lie behind the text: for a title at the top the gradient runs to the
  // bottom, otherwise to the top. The value of place also serves as the CSS property that
  // positions the text.
  const shade = `linear-gradient(to ${place === 'top' ? 'bottom' : 'top'},rgba(0,0,0,.62),rgba(0,0,0,0) 44%)`;
  return {
    file: `posters/${id}.webp`,
    width,
    height,
    content: `${drawing(id, width, height)}
      <div style="position:absolute;inset:0;${shadow ? `background:${shade}` : ''}"></div>
      <div style="position:absolute;left:0;right:0;${place}:33px;text-align:center;${words(lettering)}">
        ${titleLines(lettering, 344, 93)}${credit(lettering.credit, 9.4)}
      </div>`,
  };
};

/**
 * Unlike on a poster, the text is always at the bottom left, whatever the lettering says about its
 * place. The scene is therefore moved to the right and the shade comes from the left.
 */
const cover = (id: string, lettering: Lettering): Picture => {
  const [width, height] = [800, 450];
  const { shadow = true } = lettering;
  const shade =
    'linear-gradient(to right,rgba(3,6,16,.78),rgba(3,6,16,.42) 38%,rgba(3,6,16,0) 66%)';
  return {
    file: `covers/${id}.webp`,
    width,
    height,
    content: `${drawing(id, width, height, 0.7)}
      <div style="position:absolute;inset:0;${shadow ? `background:${shade}` : ''}"></div>
      <div style="position:absolute;left:44px;bottom:46px;width:390px;${words(lettering)}">
        ${titleLines(lettering, 350, 92)}${credit(lettering.credit, 11)}
      </div>`,
  };
};

/**
 * Runs inside the page, so it can't use anything from this module. Room and height limit reach it
 * through the data attributes.
 */
const fitLines = () => {
  for (const line of document.querySelectorAll<HTMLElement>('.line')) {
    // Measures at a known size of 100px. As an inline block without wrapping, the box is exactly
    // as wide as its text.
    line.style.cssText += ';display:inline-block;white-space:nowrap;font-size:100px';
    const { width } = line.getBoundingClientRect();
    // Width grows in proportion to font size, because the letter spacing is in em. With a room of
    // 344, a line measured at 500 gets 68.8px; one measured at 200 would get 172px and is held at
    // the limit, such as 93.
    const size = Math.min((100 * Number(line.dataset.room)) / width, Number(line.dataset.high));
    line.style.cssText += `;display:block;font-size:${size}px`;
  }
};

/**
 * Takes one picture from HTML to file. All pictures share the page, so calls must not overlap.
 */
const save = async (page: Page, { file, width, height, content, quality = 74 }: Picture) => {
  // The screenshot shows just the viewport, so this sets the size of the file.
  await page.setViewportSize({ width, height });
  await page.evaluate((html) => {
    // Replaces only the content of main. The styles with the fonts stay in the page for the next
    // picture.
    (document.querySelector('main') as HTMLElement).innerHTML = html;
  }, content);
  // New text may be the first to need a font. Measuring before it has loaded would fit the lines
  // to the widths of a fallback font.
  await page.evaluate(() => document.fonts.ready);
  await page.evaluate(fitLines);
  const target = path.join(picturesFolder, file);
  mkdirSync(path.dirname(target), { recursive: true });
  // ImageMagick reads the PNG from standard input. A failing command throws and so ends the whole
  // run.
  execFileSync(
    'convert',
    ['png:-', '-quality', String(quality), '-define', 'webp:method=6', target],
    {
      input: await page.screenshot(),
    },
  );
};

/**
 * Each id must have a scene, and it becomes the file name.
 */
const heroes = [
  'harbour-lights',
  'dark-tides',
  'glass-mountain',
  'savannah-dawn',
  'night-ferry',
  'red-dust-highway',
  'orbit-nine',
  'long-rains',
  'paper-lanterns',
  'north-of-winter',
  'signal-hill',
  'house-of-indigo',
  'tembo-and-friends',
  'sports_final-whistle',
  'sports_mountain-stage',
  'sports_counterpunch',
  'sports_marathon-queens',
  'sports_court-kings',
  'sports_apex',
];

/**
 * The genre gives the file name and, capitalised, the text to translate. The scene must be a key
 * of the scenes.
 */
const genres: [genre: string, scene: string][] = [
  ['drama', 'long-rains'],
  ['thriller', 'night-ferry'],
  ['comedy', 'two-left-shoes'],
  ['romance', 'paper-lanterns'],
  ['adventure', 'glass-mountain'],
  ['documentary', 'savannah-dawn'],
  ['music', 'backbeat-city'],
  ['kids', 'tembo-and-friends'],
];

/** Pictures with text, which are drawn for every language. */
type Lettered = {
  /** The folder of the language. Empty for English. */
  place: string;
  /**
   * Has the shape of a request with just a language header, which is what the translation is asked
   * with.
   */
  call: Asked;
};

const genrePicture = (genre: string, scene: string, { place, call }: Lettered): Picture => {
  const name = said(`${genre.charAt(0).toUpperCase()}${genre.slice(1)}`, call);
  // The font size depends on the translated name: Adventure has 9 letters and gets 38px,
  // Documentary has 11 and gets 28px.
  return {
    file: `genres/${place}${genre}.webp`,
    width: 270,
    height: 465,
    content: `${drawing(scene, 270, 465)}<div style="position:absolute;inset:0;background:linear-gradient(to top,rgba(4,8,20,.9),rgba(4,8,20,.1) 55%)"></div><div style="position:absolute;bottom:62px;left:0;right:0;text-align:center;color:#fff;font:800 ${name.length > 9 ? 28 : 38}px Montserrat">${name}</div>`,
  };
};

/** Width, height and font size of banners, by the suffix of their file names. */
const bannerShapes = {
  '': [980, 400, 96],
  '-wide': [1376, 252, 86],
  '-television': [1600, 336, 110],
} as const;

const banner = (
  id: string,
  scene: string,
  shape: keyof typeof bannerShapes,
  words: [small: string, big: string],
  { place, call }: Lettered,
): Picture => {
  const [small, big] = words.map((text) => said(text, call));
  const [width, height, size] = bannerShapes[shape];
  // English files lie directly in the folder, as in banners/new-tides-wide.webp; other languages
  // get a folder of their own in between.
  return {
    file: `banners/${place}${id}${shape}.webp`,
    width,
    height,
    content: `${drawing(scene, width, height)}
      <div style="position:absolute;inset:0;background:linear-gradient(to right,rgba(4,8,20,.88),rgba(4,8,20,.5) 45%,rgba(4,8,20,0) 75%)"></div>
      <div style="position:absolute;left:${width * 0.05}px;top:0;bottom:0;display:flex;flex-direction:column;justify-content:center;color:#fff">
        <div style="font:800 ${size * 0.3}px Montserrat;letter-spacing:.2em;text-transform:uppercase;color:#ffc98a">${small}</div>
        <div style="font:800 ${size}px/1.05 Montserrat">${big}</div>
      </div>`,
  };
};

/** Width, height and font size of the pictures behind a rail, by the suffix of their file names. */
const themeShapes = {
  '': [750, 672, 72],
  '-wide': [1100, 720, 72],
} as const;

/** The cards of the rail cover the lower half. */
const theme = (
  id: string,
  title: string,
  shape: keyof typeof themeShapes,
  { place, call }: Lettered,
): Picture => {
  const [width, height, size] = themeShapes[shape];
  return {
    file: `themes/${place}${id}${shape}.webp`,
    width,
    height,
    content: `${drawing(id, width, height)}
      <div style="position:absolute;left:${width * 0.043}px;bottom:${height * 0.535}px;width:min-content;min-width:${size * 4.6}px;color:#fff3d6;font:700 ${size}px/1 'Playfair Display';text-shadow:0 2px 14px rgba(0,0,0,.6)">${said(title, call)}</div>`,
  };
};

/**
 * Makes 16 pictures for a language: 8 genres, 6 banners and 2 themes. It is passed straight to
 * flatMap, so a second parameter would receive the index.
 */
function letteredPictures(code: string): Picture[] {
  const language = {
    place: code === 'eng' ? '' : `${code}/`,
    call: { headers: { languagecode: code } },
  };
  return [
    ...genres.map(([genre, scene]) => genrePicture(genre, scene, language)),
    ...(['', '-wide', '-television'] as const).flatMap((shape) => [
      banner('new-tides', 'dark-tides', shape, ['The new season', 'Dark Tides'], language),
      banner('film-night', 'harbour-lights', shape, ['Film night', 'By the water'], language),
    ]),
    ...(['', '-wide'] as const).map((shape) =>
      theme('sea-nights', 'Nights by the Sea', shape, language),
    ),
  ];
}

/**
 * Must stay a function: it uses isPainted, a constant defined further down, which exists only once
 * the module has been evaluated. Seasons that borrow pictures through picturesOf get no stills.
 */
const pictures = (): Picture[] => [
  ...titles.flatMap(({ id }): Picture[] => {
    const lettering = letterings[id];
    if (!lettering) throw new Error(`No lettering for ${id}`);
    return [
      poster(id, lettering),
      cover(id, lettering),
      { file: `scenes/${id}.webp`, width: 1280, height: 720, content: drawing(id, 1280, 720) },
    ];
  }),
  ...allEpisodes
    .filter(({ season }) => !season.picturesOf)
    .map((place) => ({
      file: `stills/${place.id}.webp`,
      width: 400,
      height: 225,
      content: still(place, 400, 225),
      quality: 62,
    })),
  ...heroes.map((id) => ({
    file: `heroes/${id}.webp`,
    width: 600,
    height: 732,
    content: drawing(id, 600, 732),
  })),
  ...Object.keys(languages).flatMap(letteredPictures),
  // Televisions write the title of the rail themselves.
  {
    file: 'themes/sea-nights-television.webp',
    width: 1600,
    height: 336,
    content: drawing('sea-nights', 1600, 336),
  },
  ...channels.filter(isPainted).map(({ id, title }) => ({
    file: `channels/${id}.webp`,
    width: 800,
    height: 450,
    content: channelCard(id, title, 800, 450),
  })),
];

/**
 * Splits the channels in two groups: these get a WebP card, the others an SVG logo and card.
 */
const isPainted = ({ pictures }: Channel) => pictures !== 'svg';

/** Draws the pictures of programmes, except films and series, which are shown with their covers. */
const programmeCards = () =>
  televisionChannels.flatMap(({ programmes, genres }) =>
    programmes
      .filter(([title]) => title && !titles.some((one) => one.title === title))
      .map(([title]): [string, string] => [slug(title), programmeCard(title, genres)]),
  );

/**
 * Needs no browser, since the content is already the finished file. Existing files are
 * overwritten.
 */
const saveVectors = (folder: string, files: [name: string, content: string][]) => {
  mkdirSync(path.join(picturesFolder, folder), { recursive: true });
  for (const [name, content] of files) {
    writeFileSync(path.join(picturesFolder, folder, `${name}.svg`), content);
  }
};

const run = async () => {
  saveVectors(
    'logos',
    logoIds.map((id) => [id, logo(id)]),
  );
  saveVectors('icons', Object.entries(sportIcons));
  const others = channels.filter((channel) => !isPainted(channel));
  saveVectors(
    'logos',
    others.map((channel) => [channel.id, vectorLogo(channel)]),
  );
  saveVectors(
    'channels',
    others.map((channel) => [channel.id, vectorChannelCard(channel)]),
  );
  saveVectors('programmes', programmeCards());
  // Every file name includes the empty string, so without an argument all pictures are drawn. With
  // heroes/ it is only that folder. The vector files above are written in any case.
  const wanted = process.argv[2] ?? '';
  const { page, close } = await openPage(400, 600);
  // Titles may share a font, so the set below keeps each font rule once.
  const styles = Object.values(letterings).map(({ face }) => face);
  // Loaded once for all pictures. The relative position of main anchors the absolute texts, and
  // block display avoids the gap that an inline SVG leaves below itself.
  await page.setContent(
    `<style>${[...new Set([...styles, fontFace('montserrat', 800)])].join('')}
      *{margin:0;box-sizing:border-box} main{position:relative} svg{display:block}</style><main></main>`,
  );
  for (const picture of pictures()) {
    if (picture.file.includes(wanted)) await save(page, picture);
  }
  await close();
};

// The exit also ends the process when a failure has skipped the closing of the browser.
run().catch((error) => {
  console.error(error);
  process.exit(1);
});
