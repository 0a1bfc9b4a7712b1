import { createElement, Fragment, type ReactNode, useCallback } from 'react';
import { AsyncStorageKey } from '#/constants/storageKeys';
import { sayPageLanguage } from '#/platform/pageLanguage';
import { LocalStorageService } from '#/platform/storage';
import { store, useAppSelector } from '#/store';
import { selectDictionary } from '#/store/selectors';
import { getShortCode } from '#/utils/languages';
import { enTranslations } from './en';
import { fillPlaces } from './places';
import { ownSwahili } from './sw';

/** By codes of two letters. English needs no table: `en.ts` has all texts. */
const ownTexts: Record<string, Record<string, string>> = { sw: ownSwahili };

/** The texts of a platform's dictionary, and the app's own in the same language where it has none. */
export const withOwnTexts = (dictionary: Record<string, string>, languageCode = '') => ({
  ...ownTexts[getShortCode(languageCode)],
  ...dictionary,
});

function lookUp(texts: Dictionary, key: string | undefined) {
  return key && texts && Object.hasOwn(texts, key) ? texts[key] : undefined;
}

/** The built-in English text of a key, or the key itself. */
export function t(key?: string): string {
  return lookUp(enTranslations, key) ?? key ?? '';
}

type Dictionary = Record<string, string> | undefined;
type Values = Record<string, string | number>;

function write(dictionary: Dictionary, key?: string, values?: Values) {
  const text = lookUp(dictionary, key) ?? t(key);
  return values ? fillPlaces(text, t(key), values).join('') : text;
}

/**
 * The text of a key in the server's dictionary, else the built-in one. Values go where it names them:
 * `getText('back_seconds', { seconds: 10 })`.
 */
export const getText = (key?: string, values?: Values) =>
  write(selectDictionary(store.getState()), key, values);

/** `getText` for components: they redraw when another dictionary arrives. */
export function useText() {
  const dictionary = useAppSelector(selectDictionary);
  return useCallback(
    (key?: string, values?: Values) => write(dictionary, key, values),
    [dictionary],
  );
}

/** For texts whose values have looks of their own, like an address in bold letters: their places hold components. */
export function useRichText() {
  const text = useText();
  return (key: string, values: Record<string, ReactNode>) =>
    createElement(Fragment, null, ...fillPlaces(text(key), t(key), values));
}

/** Keeps the language that every request then asks for; the texts follow with the next dictionary. */
export function changeLanguage(code = 'en') {
  LocalStorageService.setItem(AsyncStorageKey.SELECTED_LANGUAGE, code);
  sayPageLanguage(code);
}
