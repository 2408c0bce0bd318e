import { DependencyContainer, DomainStoreTypes } from '@/core/container';

/** Duels stand among the flash events now. Observable. */
export const hasLightningDuels = (): boolean =>
  DependencyContainer.find(DomainStoreTypes.LightningDuel)?.enabled === true;
