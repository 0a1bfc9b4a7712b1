/*
 * Checks for each language but English that every key of `enTranslations` has exactly one source.
 */
import { languages } from '../../demo/platform/languages';
import { withOwnTexts } from '.';
import { enTranslations } from './en';

const translated = Object.entries(languages).filter(([code]) => code !== 'eng');

test.each(translated)(
  'every text exists in "%s", either in the dictionary of the platform or in the app',
  (code, { texts }) => {
    // With an empty dictionary, just the app's own texts are left.
    const ownTexts = withOwnTexts({}, code);
    const keys = Object.keys(enTranslations);
    expect(keys.filter((key) => !(key in texts) && !(key in ownTexts))).toEqual([]);
    // An own text under such a key would stay hidden, because the dictionary wins in
    // `withOwnTexts`.
    expect(keys.filter((key) => key in texts && key in ownTexts)).toEqual([]);
  },
);
