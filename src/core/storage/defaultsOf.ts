import { classOf, planOf, updateFromJson, type Json, type Step } from '../model/mapping';

/** Returns one field to its default; `context` reaches the schemas that look records up. */
type Reset = (context: object | null) => void;

const known = new WeakMap<object, readonly Reset[]>();

/** What a store's persisted fields hold when this is first called for it: at the end of its construction. */
export function defaultsOf(store: object): readonly Reset[] {
  let resets = known.get(store);
  if (!resets) {
    const steps = planOf(classOf(store)).steps.filter(step => !step.deviceOwned);
    known.set(store, (resets = steps.map(step => resetOf(store as Json, step))));
  }
  return resets;
}

/** What can change from within is kept as JSON and built anew. */
function resetOf(store: Json, { name, jsonName, schema }: Step): Reset {
  const value = store[name];
  if (typeof value !== 'object' || value === null) return () => void (store[name] = value);
  const json = JSON.stringify({ [jsonName]: schema.serializer(value, name, store) });
  return context => updateFromJson(store, JSON.parse(json), context);
}
