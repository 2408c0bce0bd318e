import { LocUtils } from '../LocUtils';
import placeNames from './texts/en';

const codes = Object.keys(placeNames).flatMap(key => /^country_(\w\w)$/.exec(key)?.[1] ?? []);

/** All countries' names by code, in the order of the player's language. */
export function countries(language: string): Readonly<Record<string, string>> {
  const { compare } = new Intl.Collator(language);
  const named = codes.map(code => [code, LocUtils.getCountryDisplayNameForCountryCode(code)] as const);
  return Object.fromEntries(named.sort(([, a], [, b]) => compare(a, b)));
}
