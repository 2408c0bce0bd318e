import { observable, runInAction } from 'mobx';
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

const rules = observable.map<string, ConfigRule>([], { deep: false });

export const configRegistry = {
  /** Called once a table. */
  register(defaults: object): void {
    const twice = Object.keys(defaults).find(key => rules.has(key));
    if (twice) throw new Error(`The configuration key ${twice} has two defaults`);
    const added = Object.entries(defaults).map(([key, value]) => [key, ruleOf(value)] as const);
    runInAction(() => rules.merge(added));
  },
};
configRegistry.register(ownDefaults);

/** Observable: some features come after the server's values. */
export const configRules: ReadonlyMap<string, ConfigRule> = rules;

type OtherLanguage = Exclude<TextLanguage, 'en'>;

/** A text that the server may send in each language, for `getLocalizedValue`: `...localized('TermsOfServiceURL', 'https://…')`. */
export const localized = <Key extends string>(key: Key, text: string) => {
  const others = textLanguages.filter(language => language !== 'en').map(language => [`${key}_${language}`, '']);
  return Object.fromEntries([[key, text], ...others]) as Record<Key | `${Key}_${OtherLanguage}`, string>;
};
