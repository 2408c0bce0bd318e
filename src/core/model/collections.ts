import { isObservableArray, isObservableMap, isObservableSet } from 'mobx';
import { list as mapperList, SKIP } from 'serializr';
import { leaveOut } from './misfits';
import { immediate, primitive, type Read, type ReadContext, type Schema } from './Schema';

type Entries = Iterable<readonly [key: unknown, value: unknown]>;

/** Members that wait for a reference are read through the mapper's callbacks, all others at once. */
const schemaOf = (serializer: Schema['serializer'], read: Read | undefined, later: Schema['deserializer']): Schema =>
  read ? immediate(serializer, read) : { serializer, deserializer: later };

function readMembers(json: readonly unknown[], read: Read, context: ReadContext): unknown[] {
  const values: unknown[] = [];
  for (const each of json) {
    try {
      const value = read(each, context);
      if (value !== SKIP) values.push(value);
    } catch (error) {
      leaveOut(error);
    }
  }
  return values;
}

/** A list; without a schema its members are plain. An observable list is refilled, and null is read as no members. */
export const list = (member: Schema = primitive()): Schema => {
  const { read } = member;
  const { deserializer: readLater } = mapperList(member);
  return schemaOf(
    (values: readonly unknown[] | null | undefined) => {
      if (!values) return values === null ? null : SKIP;
      return values.map((value, index) => member.serializer(value, index, values)).filter(json => json !== SKIP);
    },
    read &&
      ((json, context, current) => {
        const members = json ?? [];
        if (!Array.isArray(members)) throw new TypeError('Expected a list');
        const values = readMembers(members, read, context);
        if (!isObservableArray(current)) return values;
        current.replace(values);
        return current;
      }),
    (json, ...rest) => readLater(json ?? [], ...rest),
  );
};

/** A collection that JSON holds as the list of its members, and which `join` makes of them. */
const collection = (
  member: Schema,
  write: (value: never) => readonly unknown[],
  join: (members: never[], current: unknown) => unknown,
): Schema => {
  const { serializer, deserializer, read } = list(member);
  return schemaOf(
    (value: unknown) => (value ? (serializer(write(value as never), '', value) as unknown) : SKIP),
    read && ((json, context, current) => join(read(json, context) as never[], current)),
    (json, done, context, current) =>
      deserializer(
        json,
        (error, members) => (error ? done(error) : done(undefined, join(members as never[], current))),
        context,
      ),
  );
};

/** A set, written as a list. An observable set is refilled, so that its observers stay with it. */
export const set = (member: Schema = primitive()): Schema =>
  collection(
    member,
    (values: ReadonlySet<unknown>) => [...values],
    (members, current) => (isObservableSet(current) ? current.replace(members) : new Set(members)),
  );

const mapOf = (entries: Entries, current: unknown): unknown =>
  isObservableMap(current) ? current.replace(new Map(entries)) : new Map(entries);

/** A map whose values hold their own keys, written as the list of the values that pass `filter`. */
export const mapAsArrayWithFilter = <T>(member: Schema, keyName: string, filter: (value: T) => boolean): Schema =>
  collection(
    member,
    (values: ReadonlyMap<unknown, T>) => [...values.values()].filter(filter),
    (members: Record<string, unknown>[], current) =>
      mapOf(
        members.map(each => [each[keyName], each] as const),
        current,
      ),
  );

/** A map whose values hold their own keys, written as the list of its values. */
export const mapAsArray = (member: Schema, keyName: string): Schema =>
  mapAsArrayWithFilter(member, keyName, () => true);

/** One key with its value: a value that is left out takes its key along. */
const entry = ({ serializer, deserializer, read }: Schema, keyOf: (text: string) => unknown): Schema => {
  const pair = (key: string, value: unknown) => (value === SKIP ? SKIP : [keyOf(key), value]);
  type Pair = [key: string, value: unknown];
  return schemaOf(
    ([key, value]: Pair) => {
      const json: unknown = serializer(value, key, undefined);
      return json === SKIP ? SKIP : [key, json];
    },
    read && ((json, context) => pair((json as Pair)[0], read((json as Pair)[1], context))),
    ([key, json]: Pair, done, context) =>
      deserializer(json, (error, value) => (error ? done(error) : done(undefined, pair(key, value))), context),
  );
};

const entriesOf = (json: unknown): unknown => {
  if (typeof json !== 'object') throw new TypeError('Expected an object');
  return json && Object.entries(json);
};

/** A map, written as an object. Its keys come back as texts; for others give `keyOf`: `map(object(Game), Number)`. */
export const map = (member: Schema = primitive(), keyOf: (text: string) => unknown = String): Schema => {
  const { serializer, deserializer, read } = collection(entry(member, keyOf), (values: Entries) => [...values], mapOf);
  return schemaOf(
    (value: unknown) => {
      const entries = serializer(value, '', undefined) as Entries | typeof SKIP;
      return entries === SKIP ? SKIP : Object.fromEntries(entries as Iterable<[string, unknown]>);
    },
    read && ((json, context, current) => read(entriesOf(json), context, current)),
    (json, done, context, current) => deserializer(entriesOf(json), done, context, current),
  );
};

/** A map that may be missing: it is then written as an empty one. */
export const mapOrNull = (member: Schema = primitive()): Schema => {
  const schema = map(member);
  return { ...schema, serializer: (value: unknown) => schema.serializer(value ?? new Map(), '', undefined) as unknown };
};
