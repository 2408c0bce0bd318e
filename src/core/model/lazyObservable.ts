import { _isComputingDerivation, computed, observable, type IComputedValue, type IObservableValue } from 'mobx';

type Boxes = Map<PropertyKey, IObservableValue<unknown>>;
const kBoxes = Symbol('boxes');
const kComputed = Symbol('computed');
/** The box that changes with any field of its record. */
const kAnyField = Symbol('any field');

/** A record whose fields may be `lazyObservable`: it holds what reactions have asked for, at first nothing. */
export abstract class LazilyObserved {
  [kBoxes]: Boxes | undefined = undefined;
  [kComputed]: Map<PropertyKey, IComputedValue<unknown>> | undefined = undefined;
}

const observe = (record: LazilyObserved, key: PropertyKey, value: unknown): void => {
  const boxes = (record[kBoxes] ??= new Map());
  let box = boxes.get(key);
  if (!box) boxes.set(key, (box = observable.box(value, { deep: false, name: String(key) })));
  box.get();
};

/** Lets the running reaction follow all lazy fields of a record at the price of one. */
export const observeWhole = (record: object): void => {
  if (record instanceof LazilyObserved && _isComputingDerivation()) observe(record, kAnyField, undefined);
};

/** The field itself, below its observability. */
export interface Storage {
  get(this: object): unknown;
  set(this: object, value: unknown): void;
}
const storages = new WeakMap<object, Storage>();

/** The storage of a lazy field, found by its getter, so that a subclass may declare the field anew. */
export const storageOf = (prototype: object, name: string): Storage | undefined => {
  for (let level = prototype; level; level = Object.getPrototypeOf(level) as object) {
    const property = Object.getOwnPropertyDescriptor(level, name);
    // oxlint-disable-next-line typescript/unbound-method -- it serves as a key
    if (property) return property.get && storages.get(property.get);
  }
  return undefined;
};

/** Whether a record can take values without telling anyone. */
export const isUnobserved = (record: object): boolean => record instanceof LazilyObserved && !record[kBoxes];

/** A collection that can change from within, which a field that notices only new values would miss. */
type Mutable = unknown[] | Map<unknown, unknown> | Set<unknown>;
type Replaced<T> = T extends Mutable ? never : T;

/**
 * `@observable` for records that come by the thousand: MobX has nothing to keep until a reaction reads the field.
 * It notices a new value, not a change within one: collections are typed `readonly` and replaced as a whole.
 */
export function lazyObservable<Owner extends LazilyObserved, T>(
  storage: ClassAccessorDecoratorTarget<Owner, Replaced<T>>,
  { name }: ClassAccessorDecoratorContext<Owner, Replaced<T>>,
): ClassAccessorDecoratorResult<Owner, Replaced<T>> {
  const read = function (this: Owner) {
    const value = storage.get.call(this);
    if (_isComputingDerivation()) observe(this, name, value);
    return value;
  };
  const write = function (this: Owner, value: Replaced<T>) {
    const boxes = this[kBoxes];
    const isNew = boxes && !Object.is(value, storage.get.call(this));
    storage.set.call(this, value);
    if (!isNew) return;
    boxes.get(name)?.set(value);
    boxes.get(kAnyField)?.set({});
  };
  storages.set(read, storage as unknown as Storage);
  return { get: read, set: write };
}

/** `@computed` for the same records: MobX has nothing to keep until a reaction reads the value. */
export function lazyComputed<Owner extends LazilyObserved, T>(
  get: (this: Owner) => T,
  { name }: ClassGetterDecoratorContext<Owner, T>,
): (this: Owner) => T {
  return function (this: Owner) {
    if (!_isComputingDerivation()) return get.call(this);
    const values = (this[kComputed] ??= new Map());
    let value = values.get(name);
    if (!value) values.set(name, (value = computed(() => get.call(this), { name: String(name) })));
    return value.get() as T;
  };
}
