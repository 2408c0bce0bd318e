/** The languages of the app's texts and of its games. The values are keys of the server's per-language maps. */
export const LocaleCode = {
  EN: 'en',
  ES: 'es',
  FR: 'fr',
  DE: 'de',
  IT: 'it',
  PT: 'pt',
  /** British English: a language of games only. */
  GB: 'gb',
} as const;

export type LocaleCode = (typeof LocaleCode)[keyof typeof LocaleCode];

const known: ReadonlySet<unknown> = new Set(Object.values(LocaleCode));
/** Servers may have languages that this version of the app has not. */
export const isLocaleCode = (code: unknown): code is LocaleCode => known.has(code);

/** The languages that have texts. */
export type TextLanguage = Exclude<LocaleCode, typeof LocaleCode.GB>;

/** In the order in which players see them. */
export const textLanguages: readonly TextLanguage[] = ['en', 'es', 'fr', 'de', 'it', 'pt'];
