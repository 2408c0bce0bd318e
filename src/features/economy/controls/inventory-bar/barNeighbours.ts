import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';

// What the bar reads of features that it shows something of. Each may be missing.

export const isTileBoostEnabled = (): boolean => DependencyContainer.find(DomainStoreTypes.TileBoost)?.enabled ?? false;

export const isForesightEnabled = (): boolean =>
  DependencyContainer.find(DomainStoreTypes.GuildsDailyPuzzle)?.isEnabled ?? false;

/** Above it a count reads as "99+". */
export const maxPowerupsToShow = (): number =>
  DependencyContainer.find(ScreenStoreTypes.Store)?.maxPowerupsToShow ?? 99;

/** Set in the developers' menu, in place of what the player has. */
export const debugCollectionCoinBalance = (): number =>
  DependencyContainer.find(ScreenStoreTypes.Collections)?.debugCollectionCoinBalance ?? 0;
