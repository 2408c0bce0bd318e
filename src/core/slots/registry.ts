import { observable, runInAction } from 'mobx';

/** A list in a shared room that many features fill, so that its owner names none of them. */
export interface Registry<T> {
  /** Called in each feature's register function. */
  readonly register: (...entries: readonly T[]) => void;
  /** In the order in which they came. Observable: some features register after the first screen. */
  readonly all: () => readonly T[];
}

/** `prepare` makes of each entry what `all` answers. */
export function registry<T>(name: string, prepare: (entry: T) => T = entry => entry): Registry<T> {
  const entries = observable.array<T>([], { deep: false, name: `Registry.${name}` });
  return {
    register: (...added) => runInAction(() => void entries.push(...added.map(prepare))),
    all: () => entries,
  };
}
