import { observable, runInAction } from 'mobx';

/** A list in a shared room that many features fill, so that its owner names none of them. */
export interface Registry<T> {
  /** Called in each feature's register function. */
  readonly register: (...entries: readonly T[]) => void;
  /** In the order in which they came. Observable: some features register after the first screen. */
  readonly all: () => readonly T[];
}

export function registry<T>(name: string): Registry<T> {
  const entries = observable.array<T>([], { deep: false, name: `Registry.${name}` });
  return {
    register: (...added) => runInAction(() => void entries.push(...added)),
    all: () => entries,
  };
}
