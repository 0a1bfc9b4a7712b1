import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { languages } from './languages';

type Page = { id: string; type: string; title: string; description: string };

/** The help pages. Their texts are in `pages/<language>/<id>.html`. */
export const pages: Page[] = [
  { id: 'faq', type: 'FAQ', title: 'Help Centre', description: 'help center' },
  {
    id: 'terms',
    type: 'TERMS_AND_CONDITIONS',
    title: 'Terms & Conditions',
    description: 'terms & conditions',
  },
  { id: 'privacy', type: 'PRIVACY_POLICY', title: 'Privacy Policy', description: 'privacy policy' },
  { id: 'about', type: 'ABOUT_US', title: 'About Mivo', description: 'about us' },
];

const style = `
  :root { color-scheme: dark; }
  body { margin: 0 auto; max-width: 640px; padding: 8px 20px 48px; background: #0a0714;
    color: #d6d2e0; font: 16px/1.6 Roboto, system-ui, sans-serif; }
  h2 { margin: 32px 0 8px; color: #fff; font-size: 19px; line-height: 1.3; }
  p, ul { margin: 0 0 12px; } ul { padding-left: 20px; } a { color: #60d7fb; }
  details { border-bottom: 1px solid #ffffff1f; padding: 14px 0; }
  summary { color: #fff; cursor: pointer; font-weight: 600; } details p { margin: 10px 0 0; }`;

/** Turns "swa" into "sw". */
const shortCodeOf = (code: string) => Intl.getCanonicalLocales(code)[0] ?? code;

/** Returns a help page as an HTML document, in English if there is no translation. */
export const pageDocument = ({ id, title }: Page, wantedLanguage = 'eng') => {
  const fileIn = (code: string) => path.join(__dirname, 'pages', code, `${id}.html`);
  const language = existsSync(fileIn(wantedLanguage)) ? wantedLanguage : 'eng';
  const text = readFileSync(fileIn(language), 'utf8');
  return `<!doctype html><html lang="${shortCodeOf(language)}"><head><meta charset="utf-8"><title>${title.replace('&', '&amp;')}</title><meta name="viewport" content="width=device-width, initial-scale=1"><style>${style}</style></head><body>${text}</body></html>`;
};

const inAllLanguages = (page: Page, nameOf: (code: string) => string) =>
  Object.fromEntries(
    Object.keys(languages).map((code) => [nameOf(code), pageDocument(page, code)]),
  );

/** Two services return help pages. They use different names for the text, and different language codes. */
export const pageByType = (page: Page) => ({
  name: { en: page.title },
  content: inAllLanguages(page, (code) => code),
});

export const pageById = (page: Page) => ({
  name: { en: page.title },
  formattedContent: inAllLanguages(page, shortCodeOf),
});

/** The address at which a phone can open a help page that a television shows. */
export const addressOf = (origin: string, id = '') => `${origin}/help/${id}`;

/** Returns the links to the help pages in the settings. Televisions also get a QR code for each. */
export const footers = (origin: string, isTelevision: boolean) =>
  pages.map(({ id, title, description }) => ({
    ...(isTelevision && { footerTypes: 'LINK' }),
    data: {
      ID: id,
      PAGE_NAME: title,
      ICON_SVG: `artwork/pages/${id}.svg`,
      ...(isTelevision && {
        DESCRIPTION: description,
        URL: addressOf(origin, id),
        QR_CODE: `help/${id}/picture`,
      }),
    },
  }));
