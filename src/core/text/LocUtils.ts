import { getDefaultOptions } from 'date-fns/getDefaultOptions';
import { durationText, getTimeComponents } from './durationText';
import { LocaleCode, textLanguages } from './LocaleCode';
import { fillNamed, loc, type LocOptions } from './loc';
import { countShouldBePlural } from './plural';
import { sprintf } from './sprintf';
import { currentLanguage, currentSpeech } from './translations';

/** Something in several languages, as servers send it. */
/** A text or a record for each language. */
export type LocaleMap<T> = Readonly<Partial<Record<LocaleCode, T>>>;

/** A server's text; one that counts has two forms. */
type CountedText = string | { readonly one?: string; readonly other: string };

/** Where most speakers of a language play, for a device that names no country. */
const usualRegion: Record<string, string> = { en: 'US', es: 'ES', fr: 'FR', de: 'DE', it: 'IT', pt: 'BR' };

const dateParts = { day: 'numeric', month: 'short', year: 'numeric' } as const;

/** Answers what depends on the player's language and country. */
export class LocUtils {
  /** The languages offered for games, in the order of the pickers. */
  static readonly supportedLocales: readonly LocaleCode[] = textLanguages;

  /** The language that the app speaks: English where it has no texts in the device's. */
  static getCurrentLocaleCode = (): LocaleCode => currentLanguage.get();
  static isEnglishLocale = (): boolean => currentLanguage.get() === LocaleCode.EN;
  static isSupportedLocale = (code: string): boolean => textLanguages.some(known => known === code);

  /** The device's language and country: `pt-BR`. */
  static getCurrentLocaleCountryCode(): string {
    const [language = 'en', ...rest] = currentSpeech().locale.split(/[-_]/);
    const region = rest.find(part => /^([a-z]{2}|\d{3})$/i.test(part)) ?? usualRegion[language];
    return region ? `${language}-${region.toUpperCase()}` : language;
  }

  static countShouldBePlural = countShouldBePlural;

  static getLanguageDisplayName = (code: LocaleCode): string => loc(`language_${code}`);
  static getCountryDisplayNameForCountryCode = (code: string): string =>
    loc(`country_${code.toUpperCase()}`, { defaultValue: code });
  static getUSStateDisplayNameForCode = (code: string): string =>
    loc(`us_state_${code.toUpperCase()}`, { defaultValue: code });

  /** A duration in its largest units: "2d 5h", put into the format where there is one. */
  static getStringFromTimeInterval(milliseconds: number, format?: string | null, numComponents?: number): string {
    const text = durationText(milliseconds, { units: numComponents });
    return format ? sprintf(format, text) : text;
  }

  static getTimeComponentsFromTimeInterval = getTimeComponents;

  /** "Dec 23, 2025", as the language writes it; nothing for a date that is none. */
  static getFormattedDate = (date: Date | number): string => {
    currentSpeech();
    if (Number.isNaN(new Date(date).getTime())) return '';
    // In the date library's language, but without its formats: no launch should wait for them.
    return new Intl.DateTimeFormat(getDefaultOptions().locale?.code ?? 'en-US', dateParts).format(date);
  };

  static chooseFromLocaleMap = <T>(map: LocaleMap<T> | null | undefined): T | undefined =>
    map?.[LocUtils.getCurrentLocaleCode()] ?? map?.[LocaleCode.EN];

  /** A name that a server has in several languages; nothing where it has no text. */
  static textIn(map: LocaleMap<string> | null | undefined): string {
    const text: unknown = LocUtils.chooseFromLocaleMap(map);
    return typeof text === 'string' || typeof text === 'number' ? String(text) : '';
  }

  /** The text of a server's map for a count. Its own placeholders stay for the caller. */
  static localizeWithLocaleMap(map: LocaleMap<CountedText> | null | undefined, options: LocOptions = {}): string {
    const text = LocUtils.chooseFromLocaleMap(map) ?? options.defaultValue ?? '';
    if (typeof text === 'string') return fillNamed(text, options);
    const singular = countShouldBePlural(options.count) ? undefined : text.one;
    return fillNamed(singular ?? text.other, options);
  }
}
