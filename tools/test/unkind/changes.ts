/** Ways to spoil what comes from outside, one field at a time. */
import { isObject } from '@/core/utils/isObject';

/** The way to a field: names, `[]` into a list, `*` into a map, `{}` into JSON that stands in a text. */
type Path = readonly string[];

export interface Change {
  /** What it comes with: a request, a message, a call of the native part or an event of it. */
  readonly source: string;
  readonly path: Path;
  readonly kind: Kind;
  /** Of a list or a record, with all that is in it. */
  readonly isOfMany: boolean;
}
export const tell = ({ source, path, kind }: Change): string => `${source} | ${path.join('.')} | ${kind}`;

const isWord = (value: unknown): value is string =>
  typeof value === 'string' && value.length < 60 && /^[A-Za-z][A-Za-z0-9]*([_-][A-Za-z0-9]+)*$/.test(value);
const isId = (name: string): boolean => /(^|_|[a-z])(ids?|Ids?|ID|identifier|member|plid|uid)$/.test(name);
const isTime = (value: unknown): boolean => typeof value === 'string' && /^\d{4}-\d\d-\d\dT/.test(value);

const emptied = (value: unknown): unknown => {
  if (Array.isArray(value)) return [];
  if (isObject(value)) return {};
  return typeof value === 'number' ? 0 : '';
};

const ofOtherKind = (value: unknown): unknown => {
  if (Array.isArray(value)) return {};
  if (isObject(value)) return [];
  return typeof value === 'string' ? Number(value) || 7 : String(value);
};

/** Something of the same form that the app has never heard of. */
function unknownOne(value: unknown, name: string): unknown {
  if (Array.isArray(value)) return value.map(each => unknownOne(each, name));
  if (isObject(value))
    return Object.fromEntries(
      Object.entries(value).map(([key, each]) => [key, typeof each === 'object' ? each : unknownOne(each, key)]),
    );
  if (isId(name) && /^\d+$/.test(String(value))) return typeof value === 'number' ? 98_765_432 : '98765432';
  return isWord(value) ? 'hologram' : value;
}

const withMore = (value: unknown): unknown => {
  if (Array.isArray(value) && value.length > 0) return [unknownOne(value[0], 'id'), null, ...(value as unknown[])];
  return isObject(value) ? { hologram: Object.values(value)[0] ?? {}, ...value } : value;
};

/** What becomes of a value. One that stays as it is has no such change. */
const kinds = {
  missing: () => undefined,
  null: () => null,
  empty: emptied,
  'other kind': ofOtherKind,
  unknown: unknownOne,
  more: withMore,
  /** For numbers, which may be times, and for dates. */
  absurd: value => (typeof value === 'number' ? 1e20 : isTime(value) ? '+999999-13-01T00:00:00Z' : value),
} satisfies Record<string, (value: unknown, name: string) => unknown>;
export type Kind = keyof typeof kinds;

const jsonIn = (value: unknown): unknown => {
  if (typeof value !== 'string' || !/^[[{]/.test(value)) return undefined;
  try {
    return JSON.parse(value);
  } catch {
    return undefined;
  }
};

/** A record whose names are ids or products: one of its values stands for all. */
function isMap(record: Record<string, unknown>): boolean {
  const [keys, values] = [Object.keys(record), Object.values(record)];
  if (keys.length > 0 && keys.every(key => /^-?\d+(:\d+)?$/.test(key))) return true;
  const areAlike = new Set(values.map(value => (Array.isArray(value) ? 'list' : typeof value))).size === 1;
  return keys.length > 4 && keys.every(key => /[_.:-]/.test(key)) && areAlike && typeof values[0] !== 'string';
}

/** Spoils one member of each list and map; what is missing is missing everywhere. */
export function spoil(value: unknown, path: Path, kind: Kind, name = ''): unknown {
  const [step, ...rest] = path;
  if (step === undefined) return (kinds[kind] as (value: unknown, name: string) => unknown)(value, name);
  if (step === '{}') return JSON.stringify(spoil(jsonIn(value), rest, kind, name));
  const isEverywhere = kind === 'missing' && rest.length > 0;
  if (step === '[]') {
    if (!Array.isArray(value)) return value;
    return value.map((each: unknown, index) => (isEverywhere || index === 0 ? spoil(each, rest, kind, name) : each));
  }
  if (!isObject(value)) return value;
  const names = step === '*' ? Object.keys(value).slice(0, isEverywhere ? undefined : 1) : [step];
  const present = names.filter(key => Object.hasOwn(value, key));
  return { ...value, ...Object.fromEntries(present.map(key => [key, spoil(value[key], rest, kind, key)])) };
}

const kMostSamples = 3;

/** Every field that has come from outside, with a few of its values. */
export class Fields {
  private readonly samples = new Map<string, { readonly source: string; readonly path: Path; values: unknown[] }>();

  note(source: string, value: unknown, path: Path = []): void {
    if (path.length > 0) this.keepSample(source, path, value);
    const inText = jsonIn(value);
    if (inText !== undefined) this.note(source, inText, [...path, '{}']);
    else if (Array.isArray(value)) for (const each of value) this.note(source, each, [...path, '[]']);
    else if (isObject(value)) this.noteMembers(source, value, path);
  }

  private noteMembers(source: string, record: Record<string, unknown>, path: Path): void {
    const isOfMap = isMap(record);
    for (const [key, each] of Object.entries(record)) {
      // English stands for all languages.
      if (Object.hasOwn(record, 'en') && /^(es|fr|de|it|pt)$/.test(key)) continue;
      this.note(source, each, [...path, isOfMap ? '*' : key]);
    }
  }

  private keepSample(source: string, path: Path, value: unknown): void {
    const key = `${source} ${path.join('.')}`;
    const known = this.samples.get(key) ?? { source, path, values: [] };
    if (known.values.length < kMostSamples) known.values.push(value);
    this.samples.set(key, known);
  }

  /** All that can be done to them. */
  get changes(): readonly Change[] {
    return [...this.samples.values()].flatMap(({ source, path, values }) =>
      (Object.keys(kinds) as Kind[])
        .filter(kind => values.some(value => isChanged(value, spoil(value, [], kind, path.at(-1)))))
        .map(kind => ({ source, path, kind, isOfMany: typeof values[0] === 'object' })),
    );
  }
}

const isChanged = (before: unknown, after: unknown): boolean => JSON.stringify(before) !== JSON.stringify(after);

/** Whether one of them changes what the other one is about. */
export function areEntangled(a: Change, b: Change): boolean {
  const [short, long] = a.path.length < b.path.length ? [a.path, b.path] : [b.path, a.path];
  return a.source === b.source && short.every((step, index) => step === long[index]);
}
