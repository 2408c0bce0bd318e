/** The named fields of an object that came from outside the script, as it is or as JSON; what else it holds is left out. */
export function namedFields(given: unknown, names: readonly string[]): Readonly<Record<string, unknown>> {
  const object: unknown = typeof given === 'string' ? JSON.parse(given) : given;
  if (typeof object !== 'object' || object === null) return {};
  return Object.fromEntries(Object.entries(object).filter(([name]) => names.includes(name)));
}
