import { experimentDefaults as ownDefaults } from '../experimentDefaults';
import { keyedRegistry } from '../slots/keyedRegistry';
import type { Json } from '../model/mapping';

/**
 * The experiments with the variables that the app reads. Each room and each feature adds its own, in its
 * `experimentDefaults.ts`.
 */
export interface ExperimentDefaults {}

/** By experiment, its variables as they are for a player in no group. */
export const experimentRegistry = keyedRegistry<string, object>('experimentRegistry');
experimentRegistry.register(ownDefaults);

/** Observable: some features come after the servers' assignments. */
export const defaultVariables = experimentRegistry.all() as ReadonlyMap<string, Readonly<Json>>;
