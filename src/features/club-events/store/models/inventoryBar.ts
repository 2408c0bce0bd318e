/*
 * Picks the inventory bar for a store item in two steps: the economy store tells what sort of
 * product it is, and the item's currency decides between the club-coin bar and the ordinary one.
 * The first matching product check wins.
 */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { isForClubCoins } from './itemKinds';
import type { StoreItemRecord } from './storeItems';

const { CoinsOnly, Energy, Full, GuildsCoinsEnergy, GuildsCoinsFull, GuildsCoinsOnly } = InventoryBarType;
const { GuildsCoinsGuildsDailyPuzzlePowerups, GuildsDailyPuzzlePowerups } = InventoryBarType;

/** The balances that a purchase changes. */
export function inventoryBarFor(item: StoreItemRecord): InventoryBarType {
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  const { product_identifier: id } = item;
  // The club-coin bar goes first. Both parameters have the same type, so the compiler would not
  // notice a swap.
  const choose = (forClubCoins: InventoryBarType, forCoins: InventoryBarType) =>
    isForClubCoins(item) ? forClubCoins : forCoins;
  if (economyStore.isProductPowerup(id)) return choose(GuildsCoinsFull, Full);
  if (economyStore.isProductGuildsDailyPuzzlePowerup(id))
    return choose(GuildsCoinsGuildsDailyPuzzlePowerups, GuildsDailyPuzzlePowerups);
  if (economyStore.isProductSoloChallengeTicket(id)) return choose(GuildsCoinsEnergy, Energy);
  return choose(GuildsCoinsOnly, CoinsOnly);
}
