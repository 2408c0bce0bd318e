import { textLanguages, type TextLanguage } from '../text/LocaleCode';
import { configDefaults as ownDefaults } from '../configDefaults';
import { ruleOf, type ConfigRule } from './ConfigRule';

/**
 * Every configuration key with the type of its value. Each room and each feature adds those it reads, in its
 * `configDefaults.ts`.
 */
export interface ConfigDefaults {}

/** The keys whose values are of one type. */
export type ConfigKey<Value = unknown> = {
  [Key in keyof ConfigDefaults]: ConfigDefaults[Key] extends Value ? Key : never;
}[keyof ConfigDefaults];

/** The types of the values that a table of defaults stands for. */
export type ConfigValues<Defaults> = {
  readonly [Key in keyof Defaults]: Defaults[Key] extends ConfigRule<infer Value> ? Value : Defaults[Key];
};

const rules = new Map<string, ConfigRule>();
registerConfigDefaults(ownDefaults);

/** Called once a table, before the stores are built: what the server sends for an unknown key is lost. */
export function registerConfigDefaults(defaults: object): void {
  for (const [key, value] of Object.entries(defaults)) {
    if (rules.has(key)) throw new Error(`The configuration key ${key} has two defaults`);
    rules.set(key, ruleOf(value));
  }
}

export const configRules: ReadonlyMap<string, ConfigRule> = rules;

type OtherLanguage = Exclude<TextLanguage, 'en'>;

/** A text that the server may send in each language, for `getLocalizedValue`: `...localized('TermsOfServiceURL', 'https://…')`. */
export const localized = <Key extends string>(key: Key, text: string) => {
  const others = textLanguages.filter(language => language !== 'en').map(language => [`${key}_${language}`, '']);
  return Object.fromEntries([[key, text], ...others]) as Record<Key | `${Key}_${OtherLanguage}`, string>;
};
