import type { RefLookupFunction } from 'serializr';
import { planOf, type Class } from './mapping';
import type { Schema } from './Schema';

/**
 * A record that lives elsewhere, kept as its identifier. `find` looks it up, mostly in a store that the restore was
 * given: `(id, found, { args }) => found(null, args.badgeStore.badgeMap.get(id))`. Without `find` it is the record of
 * that identifier in the same JSON.
 */
export const reference = <T extends object>(RecordClass: Class<T>, find?: RefLookupFunction): Schema => {
  const plan = planOf(RecordClass);
  const { identifier, modelSchema } = plan;
  if (!identifier) throw new Error(`${RecordClass.name} has no identifier to refer to`);
  plan.isReferredTo ||= !find;
  return {
    serializer: (record: Record<string, unknown> | null | undefined) => record?.[identifier.name] ?? null,
    deserializer(id: string | null, found, context) {
      if (id === null) found(null, null);
      else if (find) find(id, found, context);
      else context.rootContext.await(modelSchema, id, found);
    },
  };
};
