import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { slot } from '@/core/slots/slot';

/** What the bar reads of features that it shows something of. Each may be missing. */
declare module '@/core/container/Token' {
  interface Expected {
    inventoryBar: {
      CollectionsScreenStore: { readonly debugCollectionCoinBalance: number };
      GuildsDailyPuzzleStore: { readonly isEnabled: boolean };
    };
  }
}

export const isTileBoostEnabled = (): boolean => DependencyContainer.find(DomainStoreTypes.TileBoost)?.enabled ?? false;

export const isForesightEnabled = (): boolean =>
  DependencyContainer.find(DomainStoreTypes.GuildsDailyPuzzle)?.isEnabled ?? false;

/** Above it a count reads as "99+". */
export const maxPowerupsToShow = (): number =>
  DependencyContainer.find(ScreenStoreTypes.Store)?.maxPowerupsToShow ?? 99;

/** Set in the developers' menu, in place of what the player has. */
export const debugCollectionCoinBalance = (): number =>
  DependencyContainer.find(ScreenStoreTypes.Collections)?.debugCollectionCoinBalance ?? 0;

/** Tickets of the solo series, as the feature counts them that refills them; until then those in the inventory. */
export const soloSeriesEnergy = slot<(() => number) | undefined>('soloSeriesEnergy', undefined);
