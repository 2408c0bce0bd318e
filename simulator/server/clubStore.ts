/*
 * Sells goods to players for club coins or ordinary coins. A purchase passes a row of checks, and
 * the first that fails refuses it while the purse is still untouched. After that the price is
 * taken, the contents are added and the player's devices hear of the new purse. What a player may
 * buy depends on the league of their club and, for looks and tile sets, on what they own already.
 */
import { kGuildsCoin } from '@/core/catalogue/productIds';
import { CoinProductType } from '@/features/economy/models/CoinProductType';
import { rolled } from './boxes';
import { productRecord, typeOf } from './catalogue';
import { clubOf } from './clubs/clubs';
import { clubStoreAddress, tiers } from './clubs/leagueDocuments';
import goods from './documents/club_store.json';
import type { Player } from './players';
import { purseOf, tellPurse, type Purse } from './purses';
import { memory, refuse, type Request } from './service';
import { tileBoxOf } from './tileSets';

interface Item {
  readonly product_identifier: string;
  readonly cost: number;
  readonly currency_product_identifier: string;
  readonly quantity?: number;
  readonly thumbnail?: string;
}
const items = new Map<string, Item>(Object.entries(goods));

/** Whether the next purchase is refused. */
export const refusesNext = memory(() => false);

const { IVRA, ProfileFrame, Sticker, Tileset } = CoinProductType;
/**
 * The league is the second part of a tier's name: “a-b-c” gives “b”. Without a tier there is none.
 */
const leagueOf = (tier: string | undefined) => tier?.split('-')[1];
/**
 * A set keeps the order of first appearance, so a league's place here is its rank, and the tiers
 * must be listed from the lowest up. A player without a club gets place -1, below them all.
 */
const leagues = [...new Set(tiers.map(leagueOf))];

/** The player's club plays in this league, or has played there before. */
const hasReached = ({ plid }: Player, league: string | undefined): boolean =>
  leagues.includes(league) && leagues.indexOf(league) <= leagues.indexOf(leagueOf(clubOf(plid)?.tier));

/** What can be had only once. */
function isOwned(player: Player, productId: string): boolean {
  // Tile sets are looked up in the tile box, other looks in the purse. Anything else counts as not
  // owned and can be bought again and again.
  if (typeOf(productId) === Tileset) return tileBoxOf(player).owns(productId);
  const isLook = [ProfileFrame, Sticker].some(type => type === typeOf(productId));
  return isLook && purseOf(player).items.has(productId);
}

/**
 * Any currency but the club's is taken from the ordinary coins. A purse that never had club coins
 * has 0.
 */
const balanceOf = (purse: Purse, currency: string): number =>
  currency === kGuildsCoin ? (purse.items.get(kGuildsCoin)?.uses ?? 0) : purse.coins;

export function setClubCoins(purse: Purse, uses: number): void {
  // The order of the spreads matters: an existing entry keeps its creation date and other fields,
  // and only the number is replaced.
  purse.items.set(kGuildsCoin, { created_at: new Date().toISOString(), ...purse.items.get(kGuildsCoin), uses });
}

/**
 * Does not look whether there is enough; the caller must have compared the balance with the cost.
 */
function pay(purse: Purse, { cost, currency_product_identifier: currency }: Item): void {
  if (currency === kGuildsCoin) setClubCoins(purse, balanceOf(purse, currency) - cost);
  else purse.coins -= cost;
}

export function buyFromClub(player: Player, { body }: Request) {
  const key = String(body?.item_identifier);
  const item = items.get(key);
  const purse = purseOf(player);
  if (refusesNext.now) {
    // The switch holds for one request, whatever that request asks for.
    refusesNext.now = false;
    return refuse(422, { message: 'The club store is closed' });
  }
  if (body?.store_config_url !== clubStoreAddress()) return refuse(422, { message: 'These prices are not ours' });
  if (!item) return refuse(422, { message: 'The club store does not sell it' });
  // The key of an item begins with its league. That a balance equal to the cost is enough can be
  // seen further down: 50 pays for 50 and leaves 0.
  if (!hasReached(player, key.split('-')[0])) return refuse(422, { message: 'The club has not reached this league' });
  const { cost, currency_product_identifier: currency, product_identifier: productId, quantity = 1, thumbnail } = item;
  if (isOwned(player, productId)) return refuse(422, { message: 'The player has it' });
  if (balanceOf(purse, currency) < cost) return refuse(422, { message: 'There is too little to pay with' });
  pay(purse, item);
  const isBox = typeOf(productId) === IVRA;
  // Has to be counted before the contents are added: of a tile set the player gets just the pieces
  // still missing, at the full price.
  const pieces = typeOf(productId) === Tileset ? tileBoxOf(player).missing(productId) : quantity;
  const contents = isBox ? rolled({ [productId]: 1 }, tileBoxOf(player)) : { [productId]: pieces };
  purse.addAll(contents);
  tellPurse(player);
  return {
    ...productRecord(productId),
    quantity: pieces,
    ...(isBox && {
      thumbnail,
      package_products: Object.entries(contents).map(([id, count]) => ({ ...productRecord(id), quantity: count })),
    }),
    currency_product_identifier: currency,
    currency_balance: balanceOf(purse, currency),
  };
}
