import type { Locale } from 'date-fns';
import { setDefaultOptions } from 'date-fns/setDefaultOptions';
import { computed, createAtom } from 'mobx';
import { onPreferredLocaleChange, preferredLocale } from '../device/preferredLocale';
import { crashReporter } from '../logging/CrashReporter';
import { type TextLanguage, textLanguages } from './LocaleCode';

/** Texts by key. A plural stands under the key of its singular with "_plural" behind it. */
type TextTable = Readonly<Record<string, string>>;

type OtherLanguage = Exclude<TextLanguage, 'en'>;
type Loader = () => Promise<{ readonly default: TextTable }>;

/** One feature's texts: English at hand, each other language loaded only while the device speaks it. */
type TextTables = { readonly en: TextTable } & Readonly<Record<OtherLanguage, Loader>>;

/** What the app speaks. Replaced whole, so that no screen mixes two languages. */
type Speech = { readonly locale: string; readonly language: TextLanguage; readonly texts: Map<string, string> };

const dateLocales: Record<OtherLanguage, () => Promise<Locale>> = {
  es: async () => (await import('date-fns/locale/es')).es,
  fr: async () => (await import('date-fns/locale/fr')).fr,
  de: async () => (await import('date-fns/locale/de')).de,
  it: async () => (await import('date-fns/locale/it')).it,
  pt: async () => (await import('date-fns/locale/pt-BR')).ptBR,
};

/** The language of a tag, where the app has texts in it: `pt` for `pt-BR`. */
const textLanguageOf = (locale: string): TextLanguage | undefined => {
  const [language] = locale.toLowerCase().split(/[-_]/);
  return textLanguages.find(known => known === language);
};

const speechFor = (locale: string): Speech => ({ locale, language: textLanguageOf(locale) ?? 'en', texts: new Map() });

const registered: TextTables[] = [];
const english = new Map<string, string>();
/** Another language is spoken. */
const changed = createAtom('translations');
/** Observed by those who found no text in the player's language: the next feature may bring it. */
const extended = createAtom('more translations');

/** `next` is ahead of `current` while the tables of another language load. */
let current = speechFor(preferredLocale());
let next = current;
let loading: Promise<unknown> = setupi18n(current.locale);
let awaitedTables = 0;

onPreferredLocaleChange(locale => {
  loading = setupi18n(locale);
});

/** Makes the app speak the language of a tag. Texts and dates change together, when all tables are there. */
export async function setupi18n(locale: string): Promise<void> {
  const speech = speechFor(locale);
  next = speech;
  const [setDates] = await Promise.all([loadDates(locale), ...registered.map(tables => loadTexts(tables, speech))]);
  if (next !== speech) return;
  setDates();
  current = speech;
  changed.reportChanged();
}

export const translations = {
  /** Adds a feature's texts, once, when its module loads. */
  register(tables: TextTables): void {
    registered.push(tables);
    for (const [key, text] of Object.entries(tables.en)) english.set(key, text);
    loading = Promise.all([loading, addTexts(tables)]);
  },
};

/** Features load side by side: what is drawn changes once, after the last of them, not once for each. */
async function addTexts(tables: TextTables): Promise<void> {
  awaitedTables += 1;
  await loadTexts(tables, next);
  awaitedTables -= 1;
  if (awaitedTables === 0) extended.reportChanged();
}

/** Settles when the texts registered so far are there in the device's language; never fails. Wait for it before the first screen. */
export async function whenTextsLoaded(): Promise<void> {
  let awaited: unknown;
  while (awaited !== loading) {
    awaited = loading;
    await loading;
  }
}

/** For modules that are loaded when they are needed: with the texts that they register, so that none shows in English first. */
export async function loadedWithTexts<Module>(loading: Promise<Module>): Promise<Module> {
  const module = await loading;
  await whenTextsLoaded();
  return module;
}

/**
 * The text of a key in the current language, else in English. Code that reads it while drawing or computing runs again
 * after a change of language.
 */
export function translation(key: string): string | undefined {
  changed.reportObserved();
  const text = current.texts.get(key);
  if (text !== undefined) return text;
  if (current.language !== 'en' || !english.has(key)) extended.reportObserved();
  return english.get(key);
}

/** What the app speaks now. More texts in it do not make its readers run again. */
export const currentLanguage = computed(() => currentSpeech().language);

/** The current language and the tag it came from, observed likewise. */
export function currentSpeech(): Pick<Speech, 'locale' | 'language'> {
  changed.reportObserved();
  return current;
}

/** Some languages have blanks beside their signs, and German has one in “3 Mal”. No line may end there. */
const blanksBesideSigns: { readonly [language: string]: RegExp } = { de: / (?=…|Mal\b)/g, fr: / (?=[?!:;»])|(?<=«) /g };

async function loadTexts(tables: TextTables, { language, texts }: Speech): Promise<void> {
  if (language === 'en') return;
  const table = await orNothing(tables[language]());
  const blanks = blanksBesideSigns[language];
  for (const [key, text] of Object.entries(table?.default ?? {}))
    texts.set(key, blanks ? text.replaceAll(blanks, '\u00a0') : text);
}

/** Loads the date library's words. It keeps those it has where the app does not speak the language. */
async function loadDates(locale: string): Promise<() => void> {
  const language = textLanguageOf(locale);
  if (!language) return () => {};
  const dates = language === 'en' ? undefined : await orNothing(dateLocales[language]());
  return () => setDefaultOptions({ locale: dates });
}

/** A browser may fail to fetch a table; the app then speaks English there. This can happen before any service is bound. */
async function orNothing<T>(fetched: Promise<T>): Promise<T | undefined> {
  try {
    return await fetched;
  } catch (error) {
    crashReporter.report({ name: 'loadTexts', message: String(error), handled: true });
    return undefined;
  }
}
