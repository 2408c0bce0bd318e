import { runInAction } from 'mobx';
import { takeTurns } from '@/core/time/takeTurns';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import * as firstFeatures from './firstFeatures';

/** Binds a feature's own stores, services, dialogs and routes. */
type Register = () => void;

/** The first wave, at the launch. */
export const registerFeatures = (): void => {
  // The bar of tabs has all its places from the start. Features come after, and their screens take them.
  const load = () => import('./LoadingTab');
  const { Guilds, InGameEvents, Inventory, Leaderboard, Social, Store } = NavigationRouteName;
  const tabs = [Guilds, InGameEvents, Inventory, Leaderboard, Social, Store].map(tab => [tab, { load }]);
  routes.register(NavigationRouteName.Home, Object.fromEntries(tabs));
  registerTogether(Object.values(firstFeatures));
};

/** In one step: an observer that finds a new store must find the stores that it depends on. */
export const registerTogether = (registers: readonly Register[]): void =>
  runInAction(() => {
    for (const register of registers) register();
  });

/** The second wave. A feature's code runs when it is imported: the player can go on between two of them. */
export async function loadLaterFeatures(): Promise<Register[]> {
  const { laterFeatures } = await import('./laterFeatures');
  const registers: Register[] = [];
  for (const load of laterFeatures) {
    await takeTurns();
    registers.push(await load());
  }
  return registers;
}
