import { useCallback } from 'react';
import { AsyncStorageKey } from '#/constants/storageKeys';
import { sayPageLanguage } from '#/platform/pageLanguage';
import { LocalStorageService } from '#/platform/storage';
import { store, useAppSelector } from '#/store';
import { selectDictionary } from '#/store/selectors';
import { enTranslations } from './en';

function lookUp(texts: Record<string, string> | undefined, key: string | undefined) {
  return key && texts && Object.hasOwn(texts, key) ? texts[key] : undefined;
}

/** The built-in English text of a key, or the key itself. */
export function t(key?: string): string {
  return lookUp(enTranslations, key) ?? key ?? '';
}

/** The text of a key in the server's dictionary, else the built-in one. */
export function getText(key?: string): string {
  return lookUp(selectDictionary(store.getState()), key) ?? t(key);
}

/** `getText` for components: they redraw when another dictionary arrives. */
export function useText() {
  const dictionary = useAppSelector(selectDictionary);
  return useCallback((key?: string) => lookUp(dictionary, key) ?? t(key), [dictionary]);
}

/** Keeps the language that every request then asks for; the texts follow with the next dictionary. */
export function changeLanguage(code = 'en') {
  LocalStorageService.setItem(AsyncStorageKey.SELECTED_LANGUAGE, code);
  sayPageLanguage(code);
}
