import { addCss } from './css.web';

const cuts = [
  { name: 'Regular', weight: 400, file: require('#/assets/fonts/Roboto-Regular.ttf') },
  { name: 'Medium', weight: 500, file: require('#/assets/fonts/Roboto-Medium.ttf') },
  { name: 'Bold', weight: 700, file: require('#/assets/fonts/Roboto-Bold.ttf') },
];

// Android brings Roboto along, so most viewers download nothing. Nobody waits for it: texts show in the
// system's own typeface until it is there.
const face = (family: string, { name, file }: (typeof cuts)[number], weight = 400) =>
  `@font-face{font-family:"${family}";font-weight:${weight};font-display:swap;src:local("Roboto ${name}"),local("Roboto-${name}"),url("${file}")}`;

addCss(cuts.map((cut) => face(`Roboto-${cut.name}`, cut)).join(''));

/** For a page in a frame, which knows nothing of the app's styles: "Roboto" with its weights. */
export const framedTypeface = cuts.map((cut) => face('Roboto', cut, cut.weight)).join('');

const fallbacks = 'system-ui, sans-serif';

export const typefaces = {
  regular: `Roboto-Regular, ${fallbacks}`,
  medium: `Roboto-Medium, ${fallbacks}`,
  bold: `Roboto-Bold, ${fallbacks}`,
};
