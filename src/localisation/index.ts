import { createElement, Fragment, type ReactNode, useCallback } from 'react';
import { AsyncStorageKey } from '#/constants/storageKeys';
import { sayPageLanguage } from '#/platform/pageLanguage';
import { LocalStorageService } from '#/platform/storage';
import { store, useAppSelector } from '#/store';
import { selectDictionary } from '#/store/selectors';
import { getShortCode } from '#/utils/languages';
import { enTranslations } from './en';
import { fillPlaceholders } from './placeholders';
import { ownSwahili } from './sw';

/** The keys are two-letter language codes. English has no entry, because `en.ts` is the fallback for all languages. */
const ownTexts: Record<string, Record<string, string>> = { sw: ownSwahili };

/** Adds the app's own texts for keys that the backend's dictionary lacks. */
export const withOwnTexts = (dictionary: Record<string, string>, languageCode = '') => ({
  ...ownTexts[getShortCode(languageCode)],
  ...dictionary,
});

function lookUp(texts: Dictionary, key: string | undefined) {
  return key && texts && Object.hasOwn(texts, key) ? texts[key] : undefined;
}

export function t(key?: string): string {
  return lookUp(enTranslations, key) ?? key ?? '';
}

type Dictionary = Record<string, string> | undefined;
type Values = Record<string, string | number>;

function write(dictionary: Dictionary, key?: string, values?: Values) {
  const text = lookUp(dictionary, key) ?? t(key);
  return values ? fillPlaceholders(text, t(key), values).join('') : text;
}

/**
 * Returns the text of a key from the backend's dictionary, else the built-in one. `values` replace its placeholders:
 * `getText('back_seconds', { seconds: 10 })`.
 */
export const getText = (key?: string, values?: Values) =>
  write(selectDictionary(store.getState()), key, values);

/** Like `getText`, but re-renders the component when the dictionary changes. */
export function useText() {
  const dictionary = useAppSelector(selectDictionary);
  return useCallback(
    (key?: string, values?: Values) => write(dictionary, key, values),
    [dictionary],
  );
}

/** Like `useText`, but the values may be components, for example an address in bold letters. */
export function useRichText() {
  const text = useText();
  return (key: string, values: Record<string, ReactNode>) =>
    createElement(Fragment, null, ...fillPlaceholders(text(key), t(key), values));
}

/** Sets the language of later requests. The caller then has to fetch the new texts with `reloadConfiguration`. */
export function changeLanguage(code = 'en') {
  LocalStorageService.setItem(AsyncStorageKey.SELECTED_LANGUAGE, code);
  sayPageLanguage(code);
}
