import { optional as mapperOptional, SKIP } from 'serializr';
import { plainName } from '../text/plainName';
import { isObject } from '../utils/isObject';
import { fill, toJson, type Class } from './mapping';
import { immediate, inKind, primitive, type Read, type Schema } from './Schema';

/** A value as it is, whatever its shape. */
export const raw = (): Schema =>
  immediate(
    (value: unknown) => value,
    json => json,
  );

/** A plain value of one kind, for a field that may have none. Null clears it, and anything else leaves it as it is. */
export const plainOf = (kind: 'boolean' | 'number' | 'string'): Schema => {
  const { serializer } = primitive();
  const read = (json: unknown) => {
    const value = inKind(json, kind) ?? undefined;
    return value === undefined || typeof value === kind ? value : SKIP;
  };
  return { ...immediate(serializer, read), take: read };
};

/**
 * A record of plain values, whose kinds are those of `defaults`. These stand in for what is missing or does not fit; what
 * is no record is nothing.
 */
export const plainRecord = (defaults: Readonly<Record<string, boolean | number | string>>): Schema => {
  const read = (json: unknown) => {
    if (!isObject(json)) return undefined;
    const fields = Object.entries(defaults).map(([name, initial]) => {
      const value = inKind(json[name], typeof initial);
      return [name, typeof value === typeof initial ? value : initial];
    });
    return Object.fromEntries(fields) as typeof defaults;
  };
  return { ...immediate((record: unknown) => record, read), take: read };
};

/** A schema of one's own: `write` answers the JSON, or `SKIP` to leave the value out. */
export const custom: (write: Schema['serializer'], read: Read) => Schema = immediate;

/** A field that JSON knows under another name. */
export const alias = (jsonName: string, schema: Schema = primitive()): Schema => ({ ...schema, jsonname: jsonName });

/** Leaves a field without a value out of the JSON. */
export const optional = (schema: Schema = primitive()): Schema => mapperOptional(schema);

/** The field that names a record among its kind; `reference` keeps its value in place of the record. */
export const identifier = (): Schema => ({ ...primitive(), identifier: true });

const asName = (value: unknown): unknown => (typeof value === 'string' ? plainName(value) : value);

/** A name that people give themselves: nobody else's, and in one line. */
export const ownName = (): Schema => ({ ...immediate(value => value, asName), take: asName });

/** A moment, written in milliseconds. What is no date leaves the field as it is. */
export const date = (): Schema =>
  immediate(
    (value: Date | null | undefined) => value && value.getTime(),
    json => {
      if (json == null) return json;
      const moment = new Date(json as number | string);
      return Number.isNaN(moment.getTime()) ? SKIP : moment;
    },
  );

/** A record within a record. */
export const object = <T extends object>(RecordClass: Class<T>): Schema =>
  immediate(
    (record: object | null | undefined) => record && toJson(record, RecordClass),
    (json, context) => (json == null ? json : fill(new RecordClass(), json, context)),
  );
