import { runInAction } from 'mobx';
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

/** The second wave. On devices a feature's code runs when its export is first read: one feature a turn, so that the player can go on. */
export async function loadLaterFeatures(): Promise<Register[]> {
  const laterFeatures: Readonly<Record<string, Register>> = await import('./laterFeatures');
  const registers: Register[] = [];
  // By name, as the built app has them anyway: tests would keep the order of the file.
  for (const name of Object.keys(laterFeatures).toSorted()) {
    registers.push(laterFeatures[name]!);
    await new Promise(resolve => setTimeout(resolve));
  }
  return registers;
}
