import { registerDefaults } from '@/app/registerDefaults';
import { registerFeatures, registerTogether } from '@/app/registerFeatures';
import { registerServices } from '@/app/registerServices';
import { registerStores } from '@/app/registerStores';
import { registerUtils } from '@/app/registerUtils';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import type { GameRecord } from '@/features/games';
import { GameRecords } from '@/features/games/stores/GameRecords';

let isBound = false;

/** Binds the whole app, once for all benches of a run. Nothing is built before it is asked for. */
export function bindAll(): void {
  if (isBound) return;
  isBound = true;
  for (const register of [registerDefaults, registerUtils, registerServices, registerStores, registerFeatures])
    register();
}

const bound = new Set<() => void>();

/** Binds features of the second wave, each once for all benches of a run. */
export function bindLater(...registers: readonly (() => void)[]): void {
  bindAll();
  registerTogether(registers.filter(register => !bound.has(register)));
  for (const register of registers) bound.add(register);
}

/** The app's games, without a storage and without a server to ask. `merge` takes what a server would answer. */
export function bindGames() {
  bindAll();
  DependencyContainer.override(ServiceTypes.LocalStorage, {
    hydrate: async () => false,
    samePlayer: () => () => true,
  } as never);
  DependencyContainer.override(ServiceTypes.Config, { fetch: async () => null } as never);
  const gameStore = DependencyContainer.get(DomainStoreTypes.Game);
  const records = new GameRecords(gameStore);
  return { gameStore, merge: (answer: readonly GameRecord[]) => records.merge(answer) };
}
