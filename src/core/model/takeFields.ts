import { compareStructural } from 'mobx';
import { classOf, planOf, type Class, type Json, type Step } from './mapping';
import type { ReadContext } from './Schema';

const defaults = new WeakMap<Class, Json>();

const defaultsOf = (Declared: Class): Json => {
  let fields = defaults.get(Declared);
  if (!fields) defaults.set(Declared, (fields = new Declared() as Json));
  return fields;
};

/** Schemas of plain values, lists and objects as they are do not look at it. */
const kNoContext = {} as ReadContext;

/**
 * Takes over what a server's record says: all that the class declares, or only `names`. Null stands for the field's
 * default, and what is of another kind is left out. Equal values are left alone, so that no reaction runs.
 */
export function takeFields<Target extends object>(
  target: Target,
  record: object,
  names?: ReadonlySet<keyof Target>,
): void {
  const Declared = classOf(target);
  const initial = defaultsOf(Declared);
  for (const step of planOf(Declared).steps) {
    const json = (record as Json)[step.jsonName];
    if (json === undefined || (names && !names.has(step.name as keyof Target))) continue;
    const held = step.storage ? step.storage.get.call(target) : (target as Json)[step.name];
    if (json !== held && !isSameList(json, held)) takeField(target as Json, json, held, step, initial[step.name]);
  }
}

/** Lists of plain values are many, and most have not changed. */
const isSameList = (json: unknown, held: unknown): boolean =>
  Array.isArray(json) &&
  Array.isArray(held) &&
  json.length === held.length &&
  json.every((value, index) => value === held[index]);

function takeField(target: Json, json: unknown, held: unknown, { name, schema }: Step, initial: unknown): void {
  const value = json === null ? initial : read(json, schema);
  if (value === undefined && json !== null) return;
  const isFitting = value === undefined || initial === undefined || typeof value === typeof initial;
  if (isFitting && !compareStructural(value, held)) target[name] = value;
}

function read(json: unknown, schema: Step['schema']): unknown {
  try {
    return schema.read?.(json, kNoContext);
  } catch {
    return undefined;
  }
}
