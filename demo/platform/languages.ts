import { existsSync } from 'node:fs';
import path from 'node:path';
import { ownSwahili } from '../../src/localisation/sw';
import { Answer, type Call } from '../routes';
import { swahili } from './swahili';
import { swahiliDescriptions } from './swahiliDescriptions';
import { swahiliMessages } from './swahiliMessages';

type Language = {
  /** In English. */
  name: string;
  ownName: string;
  /** The dictionary for the app, by text key. */
  texts: Record<string, string>;
  /** Messages of the services, by their English text. */
  messages: Record<string, string>;
};

/**
 * The languages by the codes that requests use. To add a language, add an entry: texts without a translation stay
 * English. Its help pages are in `pages/<code>`, and `drawPictures` draws its pictures with text.
 */
export const languages: Record<string, Language> = {
  eng: {
    name: 'English',
    ownName: 'English',
    // Empty, because the app contains the English texts.
    texts: {},
    messages: {},
  },
  swa: {
    name: 'Swahili',
    ownName: 'Kiswahili',
    texts: swahili,
    // Some messages are also texts of the app, such as the names of genres.
    messages: { ...ownSwahili, ...swahiliMessages, ...swahiliDescriptions },
  },
};

export const ownNames = Object.fromEntries(
  Object.entries(languages).map(([code, { ownName }]) => [code, ownName]),
);

export type Asked = Pick<Call, 'headers'>;

/** Returns the code of the language in which a request wants its response. */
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

/** Translates a text of the services to the language of a request. Without a translation it stays English. */
export const said = (text: string, call: Asked) => translate(text, languageOf(call));

/** Returns a text in every language, for records that contain all of them. */
export const inAllLanguages = (text: string) =>
  Object.keys(languages).map((code) => ({ [code]: translate(text, code) }));

/** Pictures that contain text. */
const lettered = /^pictures\/(genres|banners|themes)\//;

/** Returns the picture for a language, or the English one if there is none. */
function pictureIn(code: string, english: string) {
  const own = english.replace(lettered, `$&${code}/`);
  return existsSync(path.join(__dirname, '..', own)) ? own : english;
}

const genreFields = ['genre', 'primaryGenre', 'secondaryGenre'];

/** Translates a response to the language of its request. */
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
    if (typeof value !== 'string') return value;
    if (field === 'description') return said(value, call);
    return lettered.test(value) ? pictureIn(languageOf(call), value) : value;
  });
  return new Answer(text, httpStatus, headers);
}
