/** Devices read out what apps show in the language of their own settings. */
export const sayPageLanguage = (_code: string) => {};
