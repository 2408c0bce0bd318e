import { observable } from 'mobx';

/** A place in a shared room for what one feature brings. Features may register after the first screen: `get` is observable. */
export interface Slot<T> {
  readonly isEmpty: boolean;
  /** Called once, in the feature's register function. */
  readonly register: (value: T) => void;
  /** What the feature has registered, or until then what holds while the slot is empty. */
  readonly get: () => T;
}

/** `prepare` makes of what is registered what `get` answers. */
export function slot<T>(name: string, whileEmpty: T, prepare: (value: NonNullable<T>) => T = value => value): Slot<T> {
  const registered = observable.box<{ readonly value: T }>(undefined, { deep: false, name: `Slot.${name}` });
  return {
    get isEmpty() {
      return !registered.get();
    },
    register(value) {
      if (registered.get()) throw new Error(`${name} is registered twice`);
      registered.set({ value: prepare(value!) });
    },
    get: () => (registered.get() ?? { value: whileEmpty }).value,
  };
}
