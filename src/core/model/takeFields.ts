import { compareStructural } from 'mobx';
import { SKIP } from 'serializr';
import { classOf, planOf, type Class, type Json, type Step } from './mapping';
import { inKind, kindOf } from './Schema';

/** What a class says of one of its fields. Not all are part of its JSON. */
interface Declared {
  readonly name: string;
  readonly initial: unknown;
  readonly step: Step | undefined;
}
interface DeclaredFields {
  readonly initial: Json;
  readonly all: readonly Declared[];
  readonly byName: ReadonlyMap<string, Declared>;
}
const declared = new WeakMap<Class, DeclaredFields>();

function declaredBy(Model: Class): DeclaredFields {
  let known = declared.get(Model);
  if (!known) {
    const initial = new Model() as Json;
    const all = planOf(Model).steps.map(step => ({ name: step.name, initial: initial[step.name], step }));
    declared.set(Model, (known = { initial, all, byName: new Map(all.map(field => [field.name, field])) }));
  }
  return known;
}

/**
 * Takes over what a server's record says: all that the class declares, or only the named fields. Null stands for the
 * field's default; a value that does not fit the field is none. Equal values are left alone, so that no reaction runs.
 */
export function takeFields<Target extends object>(
  target: Target,
  record: object,
  names?: readonly (keyof Target & string)[],
): void {
  const { all, byName, initial } = declaredBy(classOf(target));
  const wanted = names?.map(name => byName.get(name) ?? { name, initial: initial[name], step: undefined }) ?? all;
  for (const field of wanted) {
    const received = Object.hasOwn(record, field.name) ? (record as Json)[field.name] : undefined;
    if (received === undefined) continue;
    const storage = field.step?.storage;
    const held = storage ? storage.get.call(target) : (target as Json)[field.name];
    if (received !== held && !isSameList(received, held)) takeField(target as Json, received, held, field);
  }
}

/** Most lists hold plain values and have not changed. */
const isSameList = (received: unknown, held: unknown): boolean =>
  Array.isArray(received) &&
  Array.isArray(held) &&
  received.length === held.length &&
  received.every((value, index) => value === held[index]);

function takeField(target: Json, answer: unknown, held: unknown, { name, initial, step }: Declared): void {
  const received = step?.schema.take ? step.schema.take(answer) : answer;
  if (received === SKIP) return;
  const value = inKind(received, typeof initial) ?? initial;
  const isFitting = initial === undefined || kindOf(value) === kindOf(initial);
  if (isFitting && !compareStructural(value, held) && isStorable(value, step)) target[name] = value;
}

/** What cannot be stored would keep everything around it from being stored. */
function isStorable(value: unknown, step: Step | undefined): boolean {
  try {
    step?.schema.serializer(value, '', undefined);
    return true;
  } catch {
    return false;
  }
}
