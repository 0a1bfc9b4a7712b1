/** Does nothing on devices: there, screen readers use the language of the system's settings. */
export const sayPageLanguage = (_code: string) => {};
