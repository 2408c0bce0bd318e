import type { Player } from '../players';
import { purseOf, tellPurse } from '../purses';
import { vipProductIds, vipProductOf } from './plannedSeasons';
import { bringRewards } from './rewards';
import { currentSeason } from './seasons';

export function hasVip(player: Player): boolean {
  const season = currentSeason();
  return season !== undefined && purseOf(player).items.has(vipProductOf(season));
}

/** What waits already stays when it is taken away. */
export function setVip(player: Player, isVip: boolean): void {
  const season = currentSeason();
  if (!season) return;
  const purse = purseOf(player);
  const id = vipProductOf(season);
  if (isVip) {
    purse.add(id, 1);
    purse.bought.add(id);
  } else {
    purse.items.delete(id);
    purse.bought.delete(id);
  }
  tellPurse(player);
  noteVipSale(player, id);
}

/** With the VIP side come its rewards of all levels that the player has reached. */
export function noteVipSale(player: Player, packageId: string): void {
  if (vipProductIds.includes(packageId)) bringRewards(player);
}
