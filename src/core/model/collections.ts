import { isObservableMap } from 'mobx';
import { list as mapperList, SKIP } from 'serializr';
import { primitive, type Schema } from './Schema';

type Entry = readonly [key: unknown, value: unknown];
type Entries = ReadonlyMap<unknown, unknown>;
type Dictionary = Readonly<Record<string, unknown>>;

/** A list; without a schema its members are plain. */
export const list = (member: Schema = primitive()): Schema => {
  const { read } = member;
  return {
    serializer(values: readonly unknown[] | null | undefined) {
      if (!values) return values === null ? null : SKIP;
      return values.map((value, index) => member.serializer(value, index, values)).filter(json => json !== SKIP);
    },
    deserializer: mapperList(member).deserializer,
    ...(read && {
      read(json, context) {
        if (json === null) return null;
        if (!Array.isArray(json)) throw new TypeError('Expected a list');
        return json.map(each => read(each, context)).filter(value => value !== SKIP);
      },
    }),
  };
};

/** A collection whose members are read as a list, of which `join` makes the value. */
const collection = (
  member: Schema,
  write: Schema['serializer'],
  split: (json: unknown) => unknown,
  join: (members: never[], current: unknown) => unknown,
): Schema => {
  const { read, deserializer } = list(member);
  return {
    serializer: write,
    deserializer(json, done, context, current) {
      const joined = (error: unknown, members: never[]) =>
        error ? done(error) : done(undefined, join(members ?? [], current));
      deserializer(split(json), joined, context);
    },
    ...(read && { read: (json, context, current) => join((read(split(json), context) ?? []) as never[], current) }),
  };
};

/** A set, written as a list. */
export const set = (member: Schema = primitive()): Schema =>
  collection(
    member,
    (values: ReadonlySet<unknown> | null | undefined) =>
      values ? list(member).serializer([...values], '', values) : SKIP,
    json => json,
    members => new Set(members),
  );

const entriesOf = (value: Entries | Dictionary): Entry[] =>
  value instanceof Map || isObservableMap(value) ? [...(value as Entries)] : Object.entries(value);

/** An observable map keeps its identity, a dictionary stays one, and what was missing becomes a map. */
const fromEntries = (entries: readonly Entry[], current: unknown): unknown => {
  if (isObservableMap(current)) return current.replace(new Map(entries));
  const isDictionary = typeof current === 'object' && current !== null && !(current instanceof Map);
  return isDictionary ? Object.fromEntries(entries) : new Map(entries);
};

/** One key with its value, so that a member left out takes its key along. */
const entry = ({ read, deserializer, serializer }: Schema, keyOf: (text: string) => unknown): Schema => {
  const pair = (key: string, value: unknown) => (value === SKIP ? SKIP : [keyOf(key), value]);
  return {
    serializer,
    deserializer([key, json]: [string, unknown], done, context) {
      deserializer(json, (error, value) => (error ? done(error) : done(undefined, pair(key, value))), context);
    },
    ...(read && {
      read: (json, context) => pair((json as [string, unknown])[0], read((json as unknown[])[1], context)),
    }),
  };
};

/** A map, written as an object. Its keys come back as texts: for others give `keyOf`, as in `map(object(Game), Number)`. */
export const map = (member: Schema = primitive(), keyOf: (text: string) => unknown = String): Schema =>
  collection(
    entry(member, keyOf),
    (value: Entries | Dictionary) => {
      const written = entriesOf(value).map(
        ([key, each]) => [key, member.serializer(each, String(key), value)] as const,
      );
      return Object.fromEntries(written.filter(([, json]) => json !== SKIP));
    },
    json => {
      if (typeof json !== 'object' || json === null) throw new TypeError('Expected an object');
      return Object.entries(json);
    },
    fromEntries,
  );

/** A map that may be missing: it is then written as an empty one. */
export const mapOrNull = (member: Schema = primitive()): Schema => {
  const schema = map(member);
  return { ...schema, serializer: (value: Entries | null | undefined) => schema.serializer(value ?? {}, '', value) };
};

/** A map whose values hold their own keys, written as a list of the values that pass `filter`. */
export const mapAsArrayWithFilter = <T>(member: Schema, keyName: string, filter: (value: T) => boolean): Schema =>
  collection(
    member,
    (value: Entries | Dictionary) => {
      const values = entriesOf(value).map(([, each]) => each as T);
      return list(member).serializer(values.filter(filter), '', value);
    },
    json => json,
    (members: Dictionary[], current) =>
      fromEntries(
        members.map(each => [each[keyName], each]),
        current,
      ),
  );

/** A map whose values hold their own keys, written as a list of the values. */
export const mapAsArray = (member: Schema, keyName: string): Schema =>
  mapAsArrayWithFilter(member, keyName, () => true);
