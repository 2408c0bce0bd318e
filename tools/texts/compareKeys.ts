import type { FoundKeys } from './findKeys.ts';

/** Keys that code asks for and no folder defines, or that are counted without a plural. */
export function missingKeys(found: readonly FoundKeys[], defined: ReadonlySet<string>): string[] {
  const isDefined = (key: string | RegExp) =>
    typeof key === 'string' ? defined.has(key) : [...defined].some(name => key.test(name));
  return found
    .flatMap(({ asked }) => asked)
    .flatMap(({ key, place, counted, hasDefault }) => {
      const name = typeof key === 'string' ? key : key.source.slice(1, -1).replaceAll('.*', '*');
      if (!isDefined(key)) return hasDefault ? [] : [`${place}: no text for ${name}`];
      const lacksPlural = counted && typeof key === 'string' && !defined.has(`${key}_plural`);
      return lacksPlural ? [`${place}: ${name} is counted but has no plural`] : [];
    });
}

/** Keys that no code seems to name, whole or in part. Servers name some, so this is no proof. */
export function unusedKeys(found: readonly FoundKeys[], defined: ReadonlySet<string>): string[] {
  const mentioned = new Set(found.flatMap(file => [...file.mentioned]));
  const patterns = found.flatMap(file => file.patterns);
  return [...defined].filter(key => {
    const names = [key, key.replace(/_plural$/, '')];
    return !names.some(name => mentioned.has(name) || patterns.some(pattern => pattern.test(name)));
  });
}
