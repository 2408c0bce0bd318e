/** Whether a value from outside is a JSON object: no list, not null. */
export const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The records of a server's list: none where it is no list, and an entry that is no record keeps none of the others away. */
export const recordsOf = <T extends object>(list: readonly (T | null | undefined)[] | null | undefined): readonly T[] =>
  Array.isArray(list) ? (list as readonly T[]).filter(isObject) : [];

/** A server's list of plain values; an empty one where something else stands in its place. */
export const valuesOf = <T>(list: readonly T[] | null | undefined): readonly T[] => (Array.isArray(list) ? list : []);
