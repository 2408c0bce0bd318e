import { useEffect } from 'react';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';

/** The time until the next ticket: null for a full set. For observers, which are drawn again as it runs. */
export function useEnergyCountdown(type: string): string | null {
  const energyStore = DependencyContainer.get(DomainStoreTypes.Energy);
  const countdown = energyStore.energyCountdown(type);
  // After a change of the device's clock the ticket comes at once, and not when its timer ends.
  useEffect(() => {
    if (countdown === '') energyStore.performLocalEnergyGrant(type);
  }, [countdown, energyStore, type]);
  return countdown;
}
