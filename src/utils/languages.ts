/** English name and ISO 639 codes of the languages that devices without a table of their own know. */
const LANGUAGES = [
  ['English', 'en', 'eng'],
  ['Swahili', 'sw', 'swa'],
  ['Hindi', 'hi', 'hin'],
  ['French', 'fr', 'fra', 'fre'],
  ['Arabic', 'ar', 'ara'],
  ['Portuguese', 'pt', 'por'],
  ['Spanish', 'es', 'spa'],
  ['German', 'de', 'deu', 'ger'],
  ['Italian', 'it', 'ita'],
  ['Dutch', 'nl', 'nld', 'dut'],
  ['Turkish', 'tr', 'tur'],
  ['Russian', 'ru', 'rus'],
  ['Chinese', 'zh', 'zho', 'chi'],
  ['Japanese', 'ja', 'jpn'],
  ['Korean', 'ko', 'kor'],
  ['Malay', 'ms', 'msa', 'may'],
  ['Indonesian', 'id', 'ind'],
  ['Thai', 'th', 'tha'],
  ['Vietnamese', 'vi', 'vie'],
  ['Tamil', 'ta', 'tam'],
  ['Telugu', 'te', 'tel'],
  ['Malayalam', 'ml', 'mal'],
  ['Kannada', 'kn', 'kan'],
  ['Bengali', 'bn', 'ben'],
  ['Gujarati', 'gu', 'guj'],
  ['Marathi', 'mr', 'mar'],
  ['Punjabi', 'pa', 'pan'],
  ['Urdu', 'ur', 'urd'],
  ['Amharic', 'am', 'amh'],
  ['Somali', 'so', 'som'],
  ['Hausa', 'ha', 'hau'],
  ['Yoruba', 'yo', 'yor'],
  ['Igbo', 'ig', 'ibo'],
  ['Zulu', 'zu', 'zul'],
  ['Xhosa', 'xh', 'xho'],
  ['Shona', 'sn', 'sna'],
  ['Nyanja', 'ny', 'nya'],
  ['Kinyarwanda', 'rw', 'kin'],
  ['Ganda', 'lg', 'lug'],
  ['Afrikaans', 'af', 'afr'],
] as const;

/** Costs several milliseconds to make, which a player asks for dozens of times. */
let platformNames: Intl.DisplayNames | undefined;

function platformName(code: string) {
  try {
    platformNames ??= new Intl.DisplayNames(['en'], { type: 'language', fallback: 'none' });
    return platformNames.of(code);
  } catch {
    return undefined;
  }
}

const findLanguage = (code: string) =>
  LANGUAGES.find(([, ...codes]) => (codes as string[]).includes(code.toLowerCase()));

/** The English name of an ISO 639 code of two or three letters, else the text itself. */
export function getLanguageName(code?: string): string {
  if (!code || !/^[a-z]{2,3}$/i.test(code)) return code ?? '';
  return findLanguage(code)?.[0] ?? platformName(code) ?? code;
}

/** The code of two letters where a language has one: "sw" for "swa". */
export const getShortCode = (code: string) => findLanguage(code)?.[1] ?? code;

/** The text in a language, whichever code the platform has for it. */
export const textIn = (texts: Record<string, string> = {}, language?: string) =>
  Object.entries(texts).find(([code]) => isSameLanguage(code, language))?.[1];

/** The server, the profiles and the media name a language in codes of two and of three letters. */
export const isSameLanguage = (one?: string, other?: string) =>
  getLanguageName(one).toLowerCase() === getLanguageName(other).toLowerCase();
