/** Sets the document's language, by which screen readers choose their voice and browsers offer a translation. */
export function sayPageLanguage(code: string) {
  try {
    // Shortens the backend's three-letter codes for the web: "eng" becomes "en".
    document.documentElement.lang = new Intl.Locale(code).language;
  } catch {
    document.documentElement.removeAttribute('lang');
  }
}
