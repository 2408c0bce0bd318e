import { runInAction } from 'mobx';
import { deserialize, SKIP, type ModelSchema } from 'serializr';
import { isUnobserved, observeWhole, storageOf, type Storage } from './lazyObservable';
import { immediate, type ReadContext, type Schema } from './Schema';
import { fieldsOf, type Field } from './serialisable';

export type Json = Record<string, unknown>;
export type Class<T extends object = object> = new () => T;

/** What mapping does with the fields of a class, worked out once. */
interface Plan {
  readonly steps: readonly (Field & { readonly storage: Storage | undefined })[];
  readonly identifier: Field | undefined;
  /** The class as references know it. */
  readonly modelSchema: ModelSchema<object>;
}
const plans = new WeakMap<object, Plan>();

const makePlan = (Class: Class): Plan => {
  const fields = fieldsOf(Class);
  const Parent = Object.getPrototypeOf(Class) as Class;
  const extended = fieldsOf(Parent).length > 0 ? planOf(Parent).modelSchema : undefined;
  return {
    steps: fields.map(field => ({ ...field, storage: storageOf(Class.prototype as object, field.name) })),
    identifier: fields.find(field => field.schema.identifier),
    modelSchema: { targetClass: Class, factory: () => new Class(), props: {}, ...(extended && { extends: extended }) },
  };
};

export const planOf = (Class: Class): Plan => {
  let plan = plans.get(Class);
  if (!plan) plans.set(Class, (plan = makePlan(Class)));
  return plan;
};

const classOf = (record: object): Class => record.constructor as Class;

/** The JSON of a record's serialisable fields. Inside a reaction it follows all of them. */
export function toJson(record: object, Declared = classOf(record)): Json {
  const Class = fieldsOf(classOf(record)).length > 0 ? classOf(record) : Declared;
  const json: Json = {};
  observeWhole(record);
  for (const { name, jsonName, schema, storage } of planOf(Class).steps) {
    const value = storage ? storage.get.call(record) : (record as Json)[name];
    const written: unknown = schema.serializer(value, name, record);
    if (written !== SKIP) json[jsonName] = written;
  }
  return json;
}

/** Sets a record's fields from JSON: unknown members are ignored, a missing one leaves its field as it is. */
export function fill<T extends object>(record: T, json: unknown, context: ReadContext): T {
  if (typeof json !== 'object' || json === null) throw new TypeError('Expected an object');
  const { steps, identifier, modelSchema } = planOf(classOf(record));
  const quietly = isUnobserved(record);
  for (const step of steps) {
    const value = (json as Json)[step.jsonName];
    if (value === undefined) continue;
    if (!step.schema.read) fillLater(record, step, value, context);
    else if (quietly && step.storage) {
      step.storage.set.call(record, step.schema.read(value, context, step.storage.get.call(record)));
    } else {
      (record as Json)[step.name] = step.schema.read(value, context, (record as Json)[step.name]);
    }
  }
  if (identifier) context.rootContext.resolve(modelSchema, (record as Json)[identifier.name] as string, record);
  return record;
}

/** A reference may find its record long after the restore, so the value arrives in an action of its own. */
const fillLater = (record: object, { name, schema }: Field, json: unknown, context: ReadContext): void => {
  const set = (value: unknown) => {
    if (value !== SKIP) runInAction(() => void ((record as Json)[name] = value));
  };
  schema.deserializer(json, context.rootContext.createCallback(set), context, (record as Json)[name]);
};

export type ReadDone = (error: unknown) => void;

const throwFailure: ReadDone = error => {
  if (error) throw error instanceof Error ? error : new Error(String(error));
};

/**
 * The value that `json` stands for. `args` reaches the schemas that look records up. Without `done`, which hears once
 * of a failure or that the last reference was found, a failure is thrown.
 */
export function readJson<T>(schema: Schema, json: unknown, args?: object | null, done = throwFailure): T {
  const holder = { value: undefined };
  deserialize({ factory: () => holder, props: { value: schema } }, { value: json }, done, args);
  return holder.value as T;
}

/** Like `readJson`, but into a record that exists. */
export const updateFromJson = (record: object, json: unknown, args?: object | null, done?: ReadDone): void => {
  const intoRecord = immediate(
    () => toJson(record),
    (value, context) => fill(record, value, context),
  );
  readJson(intoRecord, json, args, done);
};
