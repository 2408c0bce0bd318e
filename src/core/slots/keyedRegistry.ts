import { observable, runInAction } from 'mobx';

/** A `registry` whose entries have names of their own. */
interface KeyedRegistry<Key extends string, T> {
  /** Called in each feature's register function. Nothing is registered under a name that is taken. */
  readonly register: (entries: Readonly<Partial<Record<Key, T>>>) => void;
  /** Observable. */
  readonly find: (key: Key) => T | undefined;
  /** In the order in which they came. Observable: some features register after the first screen. */
  readonly all: () => ReadonlyMap<Key, T>;
}

export function keyedRegistry<Key extends string, T>(name: string): KeyedRegistry<Key, T> {
  const entries = observable.map<Key, T>([], { deep: false, name: `Registry.${name}` });
  return {
    register(added) {
      const pairs = Object.entries(added) as [Key, T][];
      const taken = pairs.find(([key]) => entries.has(key));
      if (taken) throw new Error(`${taken[0]} is registered twice with ${name}`);
      runInAction(() => void entries.merge(pairs));
    },
    find: key => entries.get(key),
    all: () => entries,
  };
}
