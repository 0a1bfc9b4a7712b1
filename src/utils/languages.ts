/** English names and ISO 639 codes. Devices without `Intl.DisplayNames` only know the names in this table. */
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
  ['Kikuyu', 'ki', 'kik'],
  ['Luo', 'luo'],
  ['Kamba', 'kam'],
  ['Tumbuka', 'tum'],
  ['Afrikaans', 'af', 'afr'],
] as const;

/** Cached, because creating it takes several milliseconds and a player looks up dozens of names. */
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

/** Returns the English name for a language code of two or three letters. Any other text is returned as it is. */
export function getLanguageName(code?: string): string {
  if (!code || !/^[a-z]{2,3}$/i.test(code)) return code ?? '';
  return findLanguage(code)?.[0] ?? platformName(code) ?? code;
}

/** Returns the two-letter code of a language if it has one: "sw" for "swa". */
export const getShortCode = (code: string) => findLanguage(code)?.[1] ?? code;

/** Returns the text for a language. The keys of `texts` are language codes with two or three letters. */
export const textIn = (texts: Record<string, string> = {}, language?: string) =>
  Object.entries(texts).find(([code]) => isSameLanguage(code, language))?.[1];

/**
 * Compares names instead of codes, because the server, the profiles and the media mix codes of two and of three
 * letters.
 */
export const isSameLanguage = (one?: string, other?: string) =>
  getLanguageName(one).toLowerCase() === getLanguageName(other).toLowerCase();
