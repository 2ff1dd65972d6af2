/** The languages of the app, and whether each is written from right to left. */
export const isRtlByLang = { en: false, es: false, he: true, fr: false, de: false, pt: false };

export type Language = keyof typeof isRtlByLang;

export const isSupportedLanguage = (code: unknown): code is Language =>
  typeof code === 'string' && Object.hasOwn(isRtlByLang, code);
