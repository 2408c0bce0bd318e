import { DependencyContainer, DomainStoreTypes } from '@/core/container';

/** What events ask of stores that other features bring. Each may be missing. */

declare module '@/core/container/Token' {
  interface Expected {
    events: {
      LightningDuelStore: { readonly enabled: boolean };
    };
  }
}

/** Observable. */
export const hasLightningDuels = (): boolean =>
  DependencyContainer.find(DomainStoreTypes.LightningDuel)?.enabled === true;
