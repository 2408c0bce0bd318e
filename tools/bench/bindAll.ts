import { registerDefaults } from '@/app/registerDefaults';
import { registerFeatures } from '@/app/registerFeatures';
import { registerServices } from '@/app/registerServices';
import { registerStores } from '@/app/registerStores';
import { registerUtils } from '@/app/registerUtils';

let isBound = false;

/** Binds the whole app, once for all benches of a run. Nothing is built before it is asked for. */
export function bindAll(): void {
  if (isBound) return;
  isBound = true;
  for (const register of [registerDefaults, registerUtils, registerServices, registerStores, registerFeatures])
    register();
}
