import { addCss } from './css.web';

const bold = require('#/assets/fonts/Roboto-Bold.ttf');
const medium = require('#/assets/fonts/Roboto-Medium.ttf');
const regular = require('#/assets/fonts/Roboto-Regular.ttf');

// Android brings Roboto along, so most viewers download nothing. Nobody waits for it: texts show in the
// system's own typeface until it is there.
const face = (name: string, file: string) =>
  `@font-face{font-family:"Roboto-${name}";font-display:swap;src:local("Roboto ${name}"),local("Roboto-${name}"),url("${file}")}`;

addCss(face('Regular', regular) + face('Medium', medium) + face('Bold', bold));

const fallbacks = 'system-ui, sans-serif';

export const typefaces = {
  regular: `Roboto-Regular, ${fallbacks}`,
  medium: `Roboto-Medium, ${fallbacks}`,
  bold: `Roboto-Bold, ${fallbacks}`,
};
