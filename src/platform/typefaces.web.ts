import { addCss } from './css.web';

const cuts = [
  { name: 'Regular', weight: 400, file: require('#/assets/fonts/Roboto-Regular.ttf') },
  { name: 'Medium', weight: 500, file: require('#/assets/fonts/Roboto-Medium.ttf') },
  { name: 'Bold', weight: 700, file: require('#/assets/fonts/Roboto-Bold.ttf') },
];

// Android has Roboto installed, so most users don't download the files. Until they are loaded, texts appear in the
// system's font.
const face = (family: string, { name, file }: (typeof cuts)[number], weight = 400) =>
  `@font-face{font-family:"${family}";font-weight:${weight};font-display:swap;src:local("Roboto ${name}"),local("Roboto-${name}"),url("${file}")}`;

addCss(cuts.map((cut) => face(`Roboto-${cut.name}`, cut)).join(''));

/** Defines the font "Roboto" for pages in a frame, which don't inherit the app's styles. */
export const framedTypeface = cuts.map((cut) => face('Roboto', cut, cut.weight)).join('');

const fallbacks = 'system-ui, sans-serif';

export const typefaces = {
  regular: `Roboto-Regular, ${fallbacks}`,
  medium: `Roboto-Medium, ${fallbacks}`,
  bold: `Roboto-Bold, ${fallbacks}`,
};
