import { textLanguages, type TextLanguage } from '../text/LocaleCode';
import { configDefaults as ownDefaults } from '../configDefaults';
import { keyedRegistry } from '../slots/keyedRegistry';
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

const rules = keyedRegistry<string, ConfigRule>('configRegistry');

export const configRegistry = {
  /** Called once a table. */
  register: (defaults: object): void =>
    rules.register(Object.fromEntries(Object.entries(defaults).map(([key, value]) => [key, ruleOf(value)]))),
};
configRegistry.register(ownDefaults);

/** Observable: some features come after the server's values. */
export const configRules = rules.all();

type OtherLanguage = Exclude<TextLanguage, 'en'>;

/** A text that the server may send in each language, for `getLocalizedValue`: `...localized('TermsOfServiceURL', 'https://…')`. */
export const localized = <Key extends string>(key: Key, text: string) => {
  const others = textLanguages.filter(language => language !== 'en').map(language => [`${key}_${language}`, '']);
  return Object.fromEntries([[key, text], ...others]) as Record<Key | `${Key}_${OtherLanguage}`, string>;
};
