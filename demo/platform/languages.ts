import { existsSync } from 'node:fs';
import path from 'node:path';
import { ownSwahili } from '../../src/localisation/sw';
import { Answer, type Call } from '../routes';
import { swahili } from './swahili';
import { swahiliMessages } from './swahiliMessages';

type Language = {
  /** In English. */
  name: string;
  ownName: string;
  /** The dictionary. */
  texts: Record<string, string>;
  /** What the services say, by its English text. */
  messages: Record<string, string>;
};

/**
 * By the codes that requests name them with. A new language is an entry here: what it doesn't
 * translate stays English. Its help pages lie in `pages/<code>`, and `drawPictures` draws what has words on it.
 */
export const languages: Record<string, Language> = {
  eng: {
    name: 'English',
    ownName: 'English',
    // The app has them itself.
    texts: {},
    messages: {},
  },
  swa: {
    name: 'Swahili',
    ownName: 'Kiswahili',
    texts: swahili,
    // Genres have the same names here and there.
    messages: { ...ownSwahili, ...swahiliMessages },
  },
};

export const ownNames = Object.fromEntries(
  Object.entries(languages).map(([code, { ownName }]) => [code, ownName]),
);

export type Asked = Pick<Call, 'headers'>;

/** The code of the language that a request asks for. */
export function languageOf({ headers }: Asked) {
  const code = String(headers.languagecode);
  return Object.hasOwn(languages, code) ? code : 'eng';
}

const escaped = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

const patternOf = (english: string) =>
  new RegExp(`^${english.split('{}').map(escaped).join('(.+)')}$`);

function translate(text: string, code: string): string {
  const { texts = {}, messages = {} } = languages[code] ?? {};
  const whole = messages[text] ?? texts[text];
  if (whole) return whole;
  for (const [english, translated] of Object.entries(messages)) {
    const parts = english.includes('{}') && patternOf(english).exec(text)?.slice(1);
    if (parts) return translated.replace(/\{\}/g, () => translate(parts.shift() ?? '', code));
  }
  return text;
}

/** A text of the services in the language that a request asks for, in English if nobody translated it. */
export const said = (text: string, call: Asked) => translate(text, languageOf(call));

/** For records that hold a text in every language. */
export const inAllLanguages = (text: string) =>
  Object.keys(languages).map((code) => ({ [code]: translate(text, code) }));

/** Pictures with words on them. */
const lettered = /^pictures\/(genres|banners)\//;

/** The English one as long as nobody has drawn another. */
function pictureIn(code: string, english: string) {
  const own = english.replace(lettered, `$&${code}/`);
  return existsSync(path.join(__dirname, '..', own)) ? own : english;
}

const genreFields = ['genre', 'primaryGenre', 'secondaryGenre'];

/** An answer in the language that its request asks for. */
export function spoken(answer: Answer, call: Asked) {
  const { body, httpStatus, headers } = answer;
  if (languageOf(call) === 'eng' || typeof body === 'string' || Buffer.isBuffer(body)) {
    return answer;
  }
  const { message, description } = body;
  const translated = {
    ...body,
    ...(message && { message: said(message, call) }),
    ...(description && { description: said(description, call) }),
  };
  const text = JSON.stringify(translated, (field, value) => {
    if (genreFields.includes(field) && Array.isArray(value)) {
      return value.map((genre) => said(genre, call));
    }
    if (typeof value === 'string' && lettered.test(value)) {
      return pictureIn(languageOf(call), value);
    }
    // Titles keep their names, sports don't.
    if (value?.contentType === 'SPORTS') return { ...value, title: said(value.title, call) };
    return value;
  });
  return new Answer(text, httpStatus, headers);
}
