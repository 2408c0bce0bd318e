/*
 * Answers for the planned collections: records for the app, things unlocked for coins, leftover
 * coins exchanged, and shortcuts for the panel. The term of a collection is shared by all players,
 * while a shelf belongs to one player and one collection and is made when first asked for. Coins
 * lie in the purse and not on the shelf, so unlocking changes both and tells the purse afterwards.
 * Unlocking something new needs a running collection; exchanging needs a complete one that is not
 * running.
 */
import { AppInfoService } from '@/core/build/AppInfoService';
import { kStoreCoinProductId, kStoreHindsightProductId, kStoreWordFinderProductId } from '@/core/catalogue/productIds';
import { kDayInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { typeOf } from '../catalogue';
import { localised } from '../localised';
import { kMaya, people } from '../people';
import type { Player } from '../players';
import { purseFillers, purseOf, tellPurse } from '../purses';
import { memory, now, refuse } from '../service';
import { nearestTileSet } from '../tileSets';
import { collectionCoinConfigs, coinIdOf, picturesOf } from './collectionCoins';
import { worthOf } from './exchangeRates';
import {
  collections,
  endOf,
  kOrbit,
  mayasCoins,
  mayasCollections,
  startOf,
  type PlannedCollection,
} from './plannedCollections';

/** He has never met a collection. */
const kKofi = 111;
const kDaysAgo = 5;

interface Term {
  readonly startsAt: number;
  endsAt: number;
  changedAt: number;
}
/**
 * All terms count from one moment. `changedAt` lies a day before it, so a device that asks for
 * changes since a later time does not get a collection on account of its term until that is
 * changed.
 */
const terms = memory(() => {
  const began = now();
  return new Map<PlannedCollection, Term>(
    collections.map(each => [
      each,
      { startsAt: startOf(each, began), endsAt: endOf(each, began), changedAt: began - kDayInMillis },
    ]),
  );
});
/**
 * The keys are the very objects in `collections`, so a copy of one would find no term.
 */
const termOf = (collection: PlannedCollection): Term => terms.now.get(collection)!;

/** What one player has unlocked of one collection, and when. */
interface Shelf {
  /**
   * Milliseconds by item. The prize is not entered here; whether it is unlocked follows from
   * `isComplete`.
   */
  readonly unlocked: Map<string, number>;
  /** What the coins left over have become. */
  exchanged?: object;
  /**
   * Zero until something is given, so that at first the term alone decides whether the collection
   * counts as changed.
   */
  changedAt: number;
}
const shelves = memory(scenario => ({ scenario, filled: new Map<string, Shelf>() }));

/** Everybody who has been here for long has the first thing of what runs. */
function agesOf(
  playerId: number,
  { days: [from, to], id, items }: PlannedCollection,
): Readonly<Record<string, number>> {
  if (playerId === kMaya) return mayasCollections[id] ?? {};
  // The collection must have begun more than five days before the world, or the first thing would
  // be owned since before the start. Orbit (-9 to 12) and Picnic (-12 to 2) pass; those that begin
  // at -2 do not, nor do those that are over.
  const isRunningAtStart = from < -kDaysAgo && to > 0;
  const isOld = playerId !== kKofi && people.some(person => person.id === playerId);
  // The first key in the plan's order, which is `sticker_zoom` for Orbit.
  const [first = ''] = Object.keys(items);
  return isOld && isRunningAtStart ? { [first]: kDaysAgo } : {};
}

function shelfOf({ id }: Pick<Player, 'id'>, collection: PlannedCollection): Shelf {
  const { filled, scenario } = shelves.now;
  const key = `${id} ${collection.id}`;
  const ages = scenario === 'newcomer' ? {} : agesOf(id, collection);
  const since = Object.entries(ages).map(([item, days]): [string, number] => [item, now() - days * kDayInMillis]);
  // The ages are worked out at each call but matter only at the first. Later calls get the same
  // stored object, so what `give` writes on it lasts.
  const shelf = filled.get(key) ?? { unlocked: new Map(since), changedAt: 0 };
  filled.set(key, shelf);
  return shelf;
}

// Making a shelf puts nothing into the purse, so the things that `agesOf` presumes are added here
// from the same source. The two must agree, or a player would have unlocked a thing without owning
// it.
purseFillers.push(player => {
  if (shelves.now.scenario === 'newcomer') return;
  if (player.id !== kMaya) {
    for (const each of collections) purseOf(player).addLooks(agesOf(player.id, each));
    return;
  }
  for (const [key, coins] of Object.entries(mayasCoins)) purseOf(player).add(coinIdOf(key), coins);
});

/**
 * The start belongs to the term and the end does not: at `endsAt` exactly the collection is over.
 */
const isRunning = (collection: PlannedCollection): boolean =>
  termOf(collection).startsAt <= now() && now() < termOf(collection).endsAt;
export const isComplete = (player: Pick<Player, 'id'>, collection: PlannedCollection): boolean =>
  Object.keys(collection.items).every(item => shelfOf(player, collection).unlocked.has(item));

/** The app reports each collection that it cannot show, so that one is there only on request. */
const hasBroken = memory(() => false);
export const isOneBroken = (): boolean => hasBroken.now;
export function breakOne(isThere: boolean): void {
  hasBroken.now = isThere;
  // The flag alone would not be enough: `idsChangedSince` also compares times, so the collections
  // without a prize must look newly changed to a device that has asked before.
  for (const [{ prize }, term] of terms.now) if (!prize) term.changedAt = now();
}

/** Those that have changed since, for this player. */
export const idsChangedSince = (player: Player, time: number): number[] =>
  collections
    .filter(({ prize }) => prize || hasBroken.now)
    .filter(each => Math.max(termOf(each).changedAt, shelfOf(player, each).changedAt) > time)
    .map(({ id }) => id);

const seconds = (time: number): number => Math.floor(time / kSecondInMillis);

function recordOf(player: Player, collection: PlannedCollection) {
  const { items, key, letter = ['A', 1], looks, names, needs, prize } = collection;
  const { endsAt, startsAt } = termOf(collection);
  const { unlocked } = shelfOf(player, collection);
  const coin = coinIdOf(key);
  // The prize is passed without a price and so gets no cost. As it is never on the shelf, its
  // `owned_since` is null, and the capstone below overrides `unlocked`.
  const itemRecord = (item: string, price?: number) => ({
    product_type: typeOf(item),
    unlocked: unlocked.has(item),
    owned_since: unlocked.has(item) ? seconds(unlocked.get(item)!) : null,
    ...(price && { cost: { [coin]: price } }),
  });
  const configs = {
    ...(collection.remindsFor && { reminderOverlayDaysCount: collection.remindsFor }),
    localizations: Object.fromEntries(
      Object.entries(localised(names)).map(([language, collection_name]) => [
        language,
        { collection_name, tileset_preview_letter: letter[0], tileset_preview_point_value: letter[1] },
      ]),
    ),
    assets: {
      base_url: picturesOf(key),
      asset_keys: {},
      localized_keys: ['logo', 'collection_overlay_header_logo'],
    },
    ...looks,
  };
  const versions = needs ? { [AppInfoService.hubixBundleName()]: needs } : {};
  // Where `isText` is set, the configs and the versions go out as JSON strings; the rest of the
  // record stays as objects.
  const written = (value: object) => (collection.isText ? JSON.stringify(value) : value);
  return {
    collection_coins: {
      [coin]: { product_name: coin, product_type: typeOf(coin), client_configs: collectionCoinConfigs(coin) },
    },
    items: Object.fromEntries(Object.entries(items).map(([item, price]) => [item, itemRecord(item, price)])),
    capstone: prize ? { [prize]: { ...itemRecord(prize), unlocked: isComplete(player, collection) } } : {},
    client_configs: written(configs),
    min_versions: written(versions),
    started_at: seconds(startsAt),
    expiry_at: seconds(endsAt),
  };
}

/**
 * Ids come as text and are compared as such. Unknown ones are left out of the answer without an
 * error.
 */
export const collectionRecords = (player: Player, ids: readonly string[]) =>
  Object.fromEntries(
    collections.filter(({ id }) => ids.includes(String(id))).map(each => [each.id, recordOf(player, each)]),
  );

/** Gives one thing, and the prize with the last one. */
function give(player: Player, collection: PlannedCollection, item: string): void {
  // Leaves it to the caller to check the price and to call `tellPurse`, so that several things can
  // be given before the purse is told once.
  const shelf = shelfOf(player, collection);
  const purse = purseOf(player);
  const whole = 100;
  const add = (id: string) => purse.add(id, typeOf(id) === 'tileset' ? whole : 1);
  // Must come before `isComplete` is asked, or the last thing would not bring the prize.
  shelf.unlocked.set(item, now());
  shelf.changedAt = now();
  add(item);
  if (collection.prize && isComplete(player, collection)) add(collection.prize);
}

/** Takes the coins for one thing. What the player has is answered again, and costs nothing. */
export function unlock(player: Player, collectionId: unknown, item: string) {
  const collection = collections.find(({ id }) => String(id) === String(collectionId));
  // Only own keys count, so an inherited name such as `toString` is no item. The prize is refused
  // too, as it is not among the items.
  if (!collection || !Object.hasOwn(collection.items, item)) return refuse(404, { message: 'There is no such thing' });
  // A thing already unlocked skips the checks of term and coins, so its answer is the same even
  // after the collection has ended.
  if (!shelfOf(player, collection).unlocked.has(item)) {
    const purse = purseOf(player).items.get(coinIdOf(collection.key));
    const price = collection.items[item]!;
    if (!isRunning(collection)) return refuse(422, { message: 'The collection is over' });
    if (!purse || purse.uses < price) return refuse(422, { message: 'There are too few coins' });
    // Reached only when all checks have passed, so a refusal costs nothing. With 34 Orbit coins,
    // `tileset_aurora` at 30 leaves 4.
    purse.uses -= price;
    give(player, collection, item);
    tellPurse(player);
  }
  const prizes = collection.prize && isComplete(player, collection) ? [collection.prize] : [];
  return { collection_id: collection.id, items_unlocked: [item, ...prizes] };
}

/**
 * Functions, because the product for paint depends on the player. If one yields undefined,
 * `exchange` answers that there is no such offer.
 */
const coinGoods: Readonly<Record<string, (player: Player) => string | undefined>> = {
  coins: () => kStoreCoinProductId,
  hindsight: () => kStoreHindsightProductId,
  paint: nearestTileSet,
  wordfinder: () => kStoreWordFinderProductId,
};

/** Takes all coins that are left of a complete collection, and pays once. A repeated request gets the same answer. */
export function exchange(player: Player, collectionId: unknown, type: string) {
  const collection = collections.find(({ id }) => String(id) === String(collectionId));
  const productId = Object.hasOwn(coinGoods, type) ? coinGoods[type]!(player) : undefined;
  if (!collection || !productId) return refuse(404, { message: 'There is no such offer' });
  const shelf = shelfOf(player, collection);
  const balance = coinsOf(player, collection.key);
  // Must precede the next check, which refuses an empty balance and would turn a repeated request
  // into an error.
  if (balance === 0 && shelf.exchanged) return shelf.exchanged;
  if (isRunning(collection) || !isComplete(player, collection) || balance === 0)
    return refuse(422, { message: 'There is nothing to exchange' });
  // Maya's 23 Harbour coins fall under the line for up to 25 and become 40 coins, or 1 hindsight.
  const quantity = worthOf(type, balance);
  purseOf(player).add(coinIdOf(collection.key), -balance);
  purseOf(player).add(productId, quantity);
  tellPurse(player);
  const product = { product_identifier: productId, product_name: '', product_type: typeOf(productId), quantity };
  shelf.exchanged = {
    reward_package: '',
    package_products: [],
    coin_products: [{ ...product, updated_at: new Date(now()).toISOString() }],
  };
  return shelf.exchanged;
}

/** The player gives them up. */
export function expire(player: Player, collectionId: unknown) {
  const collection = collections.find(({ id }) => String(id) === String(collectionId));
  if (!collection) return refuse(404, { message: 'There is no such collection' });
  // Neither the term nor completeness is checked, and the shelf stays as it is: only the coins go.
  setCoins(player, 0, collection.key);
  return {};
}

// For the panel

const orbit = () => collections.find(({ id }) => id === kOrbit)!;

/** All but the dearest thing of Orbit, and the coins for that one. */
export function giveAllButOne(player: Player): void {
  const items = Object.keys(orbit().items);
  const missing = items.filter(item => !shelfOf(player, orbit()).unlocked.has(item));
  // Leaves out the last missing thing in the plan's order, which is the dearest only as long as
  // Orbit's items are listed by rising price.
  for (const item of missing.slice(0, -1)) give(player, orbit(), item);
  const price = orbit().items[missing.at(-1) ?? ''] ?? 0;
  // Never lowers the balance. If `profile_frame_orbit` is left, a player with 34 coins gets 60 and
  // one with 80 keeps them. This also tells the purse of the things given above.
  setCoins(player, Math.max(price, coinsOf(player)));
}

export const coinsOf = (player: Player, key = 'orbit'): number => purseOf(player).items.get(coinIdOf(key))?.uses ?? 0;

export function setCoins(player: Player, count: number, key = 'orbit'): void {
  // The purse takes differences: from 34 to 60 it adds 26, and to 0 it adds -34.
  purseOf(player).add(coinIdOf(key), count - coinsOf(player, key));
  tellPurse(player);
}

/** Devices learn of it with their next question. */
export function endOrbitIn(milliseconds: number): void {
  // The term is shared, so this moves the end for all players. Without the new `changedAt`,
  // `idsChangedSince` would not report it.
  Object.assign(termOf(orbit()), { endsAt: now() + milliseconds, changedAt: now() });
}
