import { compareStructural } from 'mobx';
import type { Schema } from '@/core/model';
import { fieldsOf } from '@/core/model/serialisable';
import { isObject } from '@/core/utils/isObject';

type Class = new () => object;
type Fields = Readonly<Record<string, unknown>>;

/** What a class says of its fields. */
interface Declared {
  readonly defaults: Fields;
  readonly schemas: ReadonlyMap<string, Schema>;
}
const declared = new WeakMap<Class, Declared>();

const declaredBy = (Model: Class): Declared => {
  let known = declared.get(Model);
  if (!known) {
    const schemas = new Map(fieldsOf(Model).map(({ name, schema }) => [name, schema]));
    declared.set(Model, (known = { defaults: new Model() as Fields, schemas }));
  }
  return known;
};

/** Servers send switches in three forms. */
const flags = new Map<unknown, boolean>([
  ['1', true],
  ['true', true],
  [1, true],
  ['0', false],
  ['false', false],
  [0, false],
]);

const kindOf = (value: unknown): string => {
  if (Array.isArray(value)) return 'list';
  return isObject(value) ? 'object' : typeof value;
};

/** What cannot be stored would keep everything around it from being stored. */
const isStorable = (value: unknown, schema: Schema | undefined): boolean => {
  try {
    schema?.serializer(value, '', undefined);
    return true;
  } catch {
    return false;
  }
};

const read = (received: unknown, initial: unknown): unknown =>
  (typeof initial === 'boolean' ? flags.get(received) : undefined) ?? received ?? initial;

/**
 * Takes over the named fields of a server's record, as far as it has them. Null stands for the field's default; a value
 * that does not fit the field is none. Equal values are left alone.
 */
export function copyFields<Model extends object>(
  model: Model,
  record: object,
  names: readonly (keyof Model & string)[],
): void {
  const { defaults, schemas } = declaredBy(model.constructor as Class);
  const fields = model as Record<string, unknown>;
  for (const name of names) {
    const received = Object.hasOwn(record, name) ? (record as Fields)[name] : undefined;
    if (received === undefined) continue;
    const current = fields[name];
    if (received === current) continue;
    const initial = defaults[name];
    const value = read(received, initial);
    if (compareStructural(current, value)) continue;
    const isFitting = initial === undefined || kindOf(value) === kindOf(initial);
    if (isFitting && isStorable(value, schemas.get(name))) fields[name] = value;
  }
}
