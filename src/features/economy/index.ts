import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { EconomyStore } from './stores/EconomyStore';

/** What players own, earn and spend. */
export function registerEconomy(): void {
  DependencyContainer.bind(DomainStoreTypes.Economy, EconomyStore);
}
