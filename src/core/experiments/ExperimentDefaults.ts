import { experimentDefaults as ownDefaults } from '../experimentDefaults';
import type { Json } from '../model/mapping';

/**
 * The experiments with the variables that the app reads. Each room and each feature adds its own, in its
 * `experimentDefaults.ts`.
 */
export interface ExperimentDefaults {}

/** By experiment, its variables as they are for a player in no group. */
type Defaults = Readonly<Record<string, object>>;

const registered = new Map<string, Readonly<Json>>();
registerExperimentDefaults(ownDefaults);

/** Called once a table, before the stores are built. */
export function registerExperimentDefaults(defaults: Defaults): void {
  for (const [name, variables] of Object.entries(defaults)) {
    if (registered.has(name)) throw new Error(`The experiment ${name} has two defaults`);
    registered.set(name, variables as Json);
  }
}

export const defaultVariables: ReadonlyMap<string, Readonly<Json>> = registered;
