import { observable, type ObservableMap } from 'mobx';

/** Whether an entry is kept on the device. */
export type IsPersistable<Value> = (key: number, value: Value) => boolean;

/** A store's field that is kept on the device. */
export const persistedMap = <Value>(): ObservableMap<number, Value> => observable.map({}, { deep: false });

/**
 * Records by player. Those that pass the filter lie in the store's persisted map, all others only in memory, and each
 * in one of the two. Changes take place in an action.
 */
export class UserBasedMap<Value> {
  private readonly unkept: ObservableMap<number, Value> = observable.map({}, { deep: false });

  constructor(
    private readonly kept: Map<number, Value>,
    private isPersistable: IsPersistable<Value> = () => true,
  ) {}

  get size(): number {
    return this.kept.size + this.unkept.size;
  }

  get(key: number): Value | undefined {
    return this.kept.get(key) ?? this.unkept.get(key);
  }

  has(key: number): boolean {
    return this.kept.has(key) || this.unkept.has(key);
  }

  set(key: number, value: Value): this {
    const [place, other] = this.isPersistable(key, value) ? [this.kept, this.unkept] : [this.unkept, this.kept];
    if (other.has(key)) other.delete(key);
    place.set(key, value);
    return this;
  }

  delete(key: number): void {
    this.kept.delete(key);
    this.unkept.delete(key);
  }

  *keys(): Generator<number> {
    yield* this.kept.keys();
    yield* this.unkept.keys();
  }

  *values(): Generator<Value> {
    yield* this.kept.values();
    yield* this.unkept.values();
  }

  *[Symbol.iterator](): Generator<[number, Value]> {
    yield* this.kept;
    yield* this.unkept;
  }

  setIsPersistableFilter(isPersistable: IsPersistable<Value>): void {
    this.isPersistable = isPersistable;
  }

  /** Removes everybody else. */
  prune(keys: Iterable<number>): void {
    const wanted = new Set(keys);
    for (const key of this.keys()) if (!wanted.has(key)) this.delete(key);
  }

  /** Has the filter decide again: about one entry, or about all. */
  updateMaps(keys: Iterable<number> = [...this.keys()]): void {
    for (const key of keys) {
      const value = this.get(key);
      if (value !== undefined) this.set(key, value);
    }
  }

  /** Forgets what is not kept on the device: the rest goes with the store's field. */
  forget(): void {
    this.unkept.clear();
  }
}
