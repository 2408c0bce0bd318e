/*
 * Gives and takes the VIP side of the running season, which a player holds as a product in the
 * purse. `setVip` goes through `noteVipSale` for the extras of a pass and tells the purse
 * afterwards. Between seasons nobody has VIP and nothing is given.
 */
import { kSoloChallengeTokenProductId } from '@/core/catalogue/productIds';
import { kWeekInMillis } from '@/core/time/TimeConstants';
import { kSeasonPassBundleAdsFreeProduct } from '@/features/season-pass/sale/passBundles';
import { packages } from '../catalogue';
import type { Player } from '../players';
import { purseOf, tellPurse } from '../purses';
import { memory, now } from '../service';
import { vipPackages, vipProductOf } from './plannedSeasons';
import { bringRewards, takeVipRewards } from './rewards';
import { currentSeason, termOf } from './seasons';

export function hasVip(player: Player): boolean {
  const season = currentSeason();
  return season !== undefined && purseOf(player).items.has(vipProductOf(season));
}

export function setVip(player: Player, isVip: boolean): void {
  const season = currentSeason();
  if (!season) return;
  const purse = purseOf(player);
  const id = vipProductOf(season);
  if (isVip) {
    purse.add(id, 1);
    purse.bought.add(id);
    noteVipSale(player, id);
  } else {
    purse.items.delete(id);
    purse.items.delete(kSeasonPassBundleAdsFreeProduct);
    // Which package brought the pass is not kept here, so the mark goes from each of them.
    for (const { id: pass } of vipPackages) purse.bought.delete(pass);
    takeVipRewards(player, season);
  }
  tellPurse(player);
}

/** What a pass brings beside the VIP side itself. */
export function noteVipSale(player: Player, packageId: string): void {
  const contents = packages.now.get(packageId)?.contents ?? {};
  const season = currentSeason();
  // A package that is unknown, or that lacks this season's VIP product, brings nothing.
  if (!season || !(vipProductOf(season) in contents)) return;
  const purse = purseOf(player);
  purse.add(kSoloChallengeTokenProductId, kTokens);
  // The weeks for further tokens count from here.
  lastTokens.now.set(player.id, now());
  if (kSeasonPassBundleAdsFreeProduct in contents) purse.freeFromAdsUntil(termOf(season).endsAt);
  bringRewards(player);
}

/** With a pass, and each week to those who have it. */
const kTokens = 3;
const lastTokens = memory(() => new Map<number, number>());

export function bringWeeklyTokens(player: Player): void {
  const last = lastTokens.now.get(player.id) ?? now();
  const weeks = Math.floor((now() - last) / kWeekInMillis);
  // Moves on by whole weeks, so that a started week is not lost: after 17 days it moves by 14,
  // pays 6 tokens and leaves 3 days standing. A first call without a record just starts the count.
  lastTokens.now.set(player.id, last + weeks * kWeekInMillis);
  // The weeks are used up by now, so those spent without VIP are not paid for later.
  if (weeks === 0 || !hasVip(player)) return;
  purseOf(player).add(kSoloChallengeTokenProductId, weeks * kTokens);
  tellPurse(player);
}
