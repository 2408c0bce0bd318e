import { observable, runInAction } from 'mobx';
import { experimentDefaults as ownDefaults } from '../experimentDefaults';
import type { Json } from '../model/mapping';

/**
 * The experiments with the variables that the app reads. Each room and each feature adds its own, in its
 * `experimentDefaults.ts`.
 */
export interface ExperimentDefaults {}

/** By experiment, its variables as they are for a player in no group. */
type Defaults = Readonly<Record<string, object>>;

const registered = observable.map<string, Readonly<Json>>([], { deep: false });

export const experimentRegistry = {
  /** Called once a table. */
  register(defaults: Defaults): void {
    const twice = Object.keys(defaults).find(name => registered.has(name));
    if (twice) throw new Error(`The experiment ${twice} has two defaults`);
    runInAction(() => registered.merge(defaults as Readonly<Record<string, Json>>));
  },
};
experimentRegistry.register(ownDefaults);

/** Observable: some features come after the servers' assignments. */
export const defaultVariables: ReadonlyMap<string, Readonly<Json>> = registered;
