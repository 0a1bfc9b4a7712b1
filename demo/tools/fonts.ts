/*
 * Installs a fixed list of fonts from npm into a folder under the system's temporary directory and
 * hands them out as file paths or as CSS with the font inside. Both routes pass through fontFile,
 * which first makes sure that the packages are there, so importing the module alone downloads
 * nothing.
 */
import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

/** Fonts for pictures and streams. These free fonts are only downloaded when something is drawn. */
export const fonts = [
  'abril-fatface',
  'anton',
  'archivo-black',
  'bebas-neue',
  'bungee',
  'cinzel',
  'dm-serif-display',
  'fredoka',
  'josefin-sans',
  'limelight',
  'marcellus',
  'monoton',
  'montserrat',
  'pacifico',
  'permanent-marker',
  'playfair-display',
  'righteous',
  'special-elite',
  'staatliches',
  'yeseva-one',
] as const;
export type Font = (typeof fonts)[number];

const folder = path.join(tmpdir(), 'mivo-fonts');
const packages = path.join(folder, 'node_modules/@fontsource');

const fetchFonts = () => {
  // One missing package folder is enough to install the whole list again, which also covers a
  // newly added name.
  if (fonts.every((font) => existsSync(path.join(packages, font)))) return;
  mkdirSync(folder, { recursive: true });
  writeFileSync(path.join(folder, 'package.json'), '{"private":true}');
  execFileSync(
    'npm',
    ['install', '--no-audit', '--no-fund', ...fonts.map((font) => `@fontsource/${font}`)],
    {
      cwd: folder,
      stdio: 'inherit',
    },
  );
};

/**
 * Gives "DM Serif Display" for dm-serif-display. Styles that use the font must spell the name the
 * same way.
 */
export const familyName = (font: Font) =>
  font
    .split('-')
    .map((word) => (word === 'dm' ? 'DM' : word.charAt(0).toUpperCase() + word.slice(1)))
    .join(' ');

export const fontFile = (font: Font, weight = 400) => {
  fetchFonts();
  const files = readdirSync(path.join(packages, font, 'files'));
  // If the package lacks the wanted weight, the first other upright Latin file takes its place.
  const file =
    files.find((name) => name === `${font}-latin-${weight}-normal.woff2`) ??
    files.find((name) => /-latin-\d+-normal\.woff2$/.test(name));
  if (!file) throw new Error(`No file for the font ${font}`);
  return path.join(packages, font, 'files', file);
};

/** Returns the CSS rule that loads a font into a page. */
export const fontFace = (font: Font, weight = 400) => {
  const content = readFileSync(fontFile(font, weight)).toString('base64');
  return `@font-face{font-family:"${familyName(font)}";font-weight:${weight};src:url(data:font/woff2;base64,${content})}`;
};
