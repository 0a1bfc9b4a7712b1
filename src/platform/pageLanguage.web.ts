/** Screen readers choose their voice by it, and browsers whether to offer a translation. */
export function sayPageLanguage(code: string) {
  try {
    // The service's three letters are two on the web.
    document.documentElement.lang = new Intl.Locale(code).language;
  } catch {
    document.documentElement.removeAttribute('lang');
  }
}
