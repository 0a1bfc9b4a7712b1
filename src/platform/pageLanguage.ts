/** Only needed in browsers. In native apps, screen readers use the language of the system's settings. */
export const sayPageLanguage = (_code: string) => {};
