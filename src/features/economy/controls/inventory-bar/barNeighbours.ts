import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import type { Token } from '@/core/container/Token';
import { slot } from '@/core/slots/slot';

/** What the bar reads of features that it shows something of. Without the feature there is nothing to read. */
const find = <Store extends object>(token: Token<unknown>) =>
  DependencyContainer.find(token) as Partial<Store> | undefined;

export const isTileBoostEnabled = (): boolean =>
  find<{ enabled: boolean }>(DomainStoreTypes.TileBoost)?.enabled ?? false;

export const isForesightEnabled = (): boolean =>
  find<{ isEnabled: boolean }>(DomainStoreTypes.GuildsDailyPuzzle)?.isEnabled ?? false;

/** Above it a count reads as "99+". */
export const maxPowerupsToShow = (): number =>
  find<{ maxPowerupsToShow: number }>(ScreenStoreTypes.Store)?.maxPowerupsToShow ?? 99;

/** Set in the developers' menu, in place of what the player has. */
export const debugCollectionCoinBalance = (): number =>
  find<{ debugCollectionCoinBalance: number }>(ScreenStoreTypes.Collections)?.debugCollectionCoinBalance ?? 0;

/** Tickets of the solo series, as the feature counts them that refills them; until then those in the inventory. */
export const soloSeriesEnergy = slot<(() => number) | undefined>('soloSeriesEnergy', undefined);
