import { runInAction } from 'mobx';
import { deserialize, SKIP, type ModelSchema } from 'serializr';
import { isUnobserved, observeWhole, storageOf, type Storage } from './lazyObservable';
import { isPiecemeal, leaveOut } from './misfits';
import { immediate, inKind, kindOf, type ReadContext, type Schema } from './Schema';
import { fieldsOf, type Field } from './serialisable';

export type Json = Record<string, unknown>;
export type Class<T extends object = object> = new () => T;

/** A field with its storage below a lazy observability, if it has one. */
export type Step = Field & { readonly storage: Storage | undefined };

/** What mapping does with a class, worked out once. */
interface Plan {
  readonly steps: readonly Step[];
  readonly parent: Plan | undefined;
  readonly identifier: Field | undefined;
  /** The class as references know it. */
  readonly modelSchema: ModelSchema<object>;
  /** Whether references look for its records in the JSON that they stand in. */
  isReferredTo: boolean;
}
const plans = new WeakMap<object, Plan>();

const makePlan = (Class: Class): Plan => {
  const fields = fieldsOf(Class);
  const Parent = Object.getPrototypeOf(Class) as Class;
  const parent = fieldsOf(Parent).length > 0 ? planOf(Parent) : undefined;
  const modelSchema: ModelSchema<object> = { targetClass: Class, factory: () => new Class(), props: {} };
  if (parent) modelSchema.extends = parent.modelSchema;
  return {
    steps: fields.map(field => ({ ...field, storage: storageOf(Class.prototype as object, field.name) })),
    parent,
    identifier: fields.find(field => field.schema.identifier),
    modelSchema,
    isReferredTo: false,
  };
};

const isReferredTo = (plan: Plan | undefined): boolean =>
  plan !== undefined && (plan.isReferredTo || isReferredTo(plan.parent));

export const planOf = (Class: Class): Plan => {
  let plan = plans.get(Class);
  if (!plan) plans.set(Class, (plan = makePlan(Class)));
  return plan;
};

export const classOf = (record: object): Class => record.constructor as Class;

/** The JSON of some fields of a record. Inside a reaction it follows them. */
export function stepsToJson(record: object, steps: readonly Step[]): Json {
  const json: Json = {};
  observeWhole(record);
  for (const { name, jsonName, schema, storage } of steps) {
    try {
      const value = storage ? storage.get.call(record) : (record as Json)[name];
      const written: unknown = schema.serializer(value, name, record);
      if (written !== SKIP) json[jsonName] = written;
    } catch (error) {
      leaveOut(error, name);
    }
  }
  return json;
}

/** The JSON of a record's serialisable fields; `Declared` stands in for a record that is a plain object. */
export const toJson = (record: object, Declared?: Class): Json => {
  const { steps } = planOf(classOf(record));
  return stepsToJson(record, steps.length === 0 && Declared ? planOf(Declared).steps : steps);
};

/** Sets a record's fields from JSON: unknown members are ignored, a missing one leaves its field as it is. */
export function fill<T extends object>(record: T, json: unknown, context: ReadContext): T {
  if (typeof json !== 'object' || json === null) throw new TypeError('Expected an object');
  const plan = planOf(classOf(record));
  const isQuiet = isUnobserved(record);
  for (const step of plan.steps) {
    const value = (json as Json)[step.jsonName];
    if (value === undefined) continue;
    try {
      fillField(record, step, value, context, isQuiet);
    } catch (error) {
      leaveOut(error, step.jsonName);
    }
  }
  if (plan.identifier && isReferredTo(plan)) {
    context.rootContext.resolve(plan.modelSchema, (record as Json)[plan.identifier.name] as string, record);
  }
  return record;
}

const fillField = (record: object, step: Step, json: unknown, context: ReadContext, isQuiet: boolean): void => {
  const { name, schema, storage } = step;
  if (!schema.read) {
    fillLater(record, step, json, context);
    return;
  }
  const held = storage ? storage.get.call(record) : (record as Json)[name];
  const read = schema.read(json, context, held);
  const value = isPiecemeal() ? fitting(read, held) : read;
  if (value === SKIP) return;
  if (storage && isQuiet) storage.set.call(record, value);
  else (record as Json)[name] = value;
};

function fitting(value: unknown, held: unknown): unknown {
  if (value === held || held === null || held === undefined || value === SKIP) return value;
  // JSON has no word for it but null.
  if (value === null && typeof held === 'number' && !Number.isFinite(held)) return SKIP;
  const fit = inKind(value, typeof held);
  if (kindOf(fit) !== kindOf(held)) throw new TypeError(`Expected a value of the kind ${kindOf(held)}`);
  return fit;
}

/** A reference may find its record long after the restore, so the value arrives in an action of its own. */
const fillLater = (record: object, { name, schema }: Field, json: unknown, context: ReadContext): void => {
  const set = (value: unknown) => {
    if (value !== SKIP) runInAction(() => void ((record as Json)[name] = value));
  };
  schema.deserializer(json, context.rootContext.createCallback(set), context, (record as Json)[name]);
};

export type Done = (error: unknown) => void;

const throwFailure: Done = error => {
  if (error) throw error instanceof Error ? error : new Error(String(error));
};

/**
 * The value that `json` stands for; `args` reaches the schemas that look records up. What does not fit is thrown.
 * `done` hears once when the last reference was found, or why one could not be.
 */
export function readJson<T>(schema: Schema, json: unknown, args?: object | null, done = throwFailure): T {
  if (json === undefined) throw new TypeError('Expected a value');
  const { read, serializer, deserializer } = schema;
  const holder = { value: undefined };
  const value: Schema = {
    serializer,
    deserializer: read ? (value, found, context) => found(undefined, read(value, context)) : deserializer,
  };
  deserialize({ factory: () => holder, props: { value } }, { value: json }, done, args);
  return holder.value as T;
}

/** Like `readJson`, but into a record that exists, which its observers see as one change. */
export const updateFromJson = (record: object, json: unknown, args?: object | null, done?: Done): void => {
  const intoRecord = immediate(
    () => toJson(record),
    (value, context) => fill(record, value, context),
  );
  runInAction(() => readJson(intoRecord, json, args, done));
};
