import { list } from './collections';
import { LazilyObserved } from './lazyObservable';
import { readJson, toJson, updateFromJson, type Class, type Json } from './mapping';
import { object } from './schemas';

/**
 * A record: of a server's answer or of a store. Its decorated fields stand on the prototype, where spread,
 * `structuredClone` and deep comparison miss them: compare and copy `toJSON()`.
 */
export abstract class Model extends LazilyObserved {
  /** A new record. `args` reaches references that look their record up. */
  static fromJson<T extends Model>(this: Class<T>, json: unknown, args?: object): T {
    const record = new this();
    record.updateFromJson(json, args);
    return record;
  }

  /** New records; none for a missing list. */
  static listFromJson<T extends Model>(this: Class<T>, json: unknown, args?: object): T[] {
    return readJson(list(object(this)), json ?? [], args);
  }

  /** Takes over what the JSON holds and keeps the rest. */
  updateFromJson(json: unknown, args?: object): void {
    updateFromJson(this, json, args);
  }

  toJSON(): Json {
    return toJson(this);
  }
}
