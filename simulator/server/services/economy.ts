/*
 * Sells packages, gives rewards, spends power-ups and pays out claims, all against the player's
 * purse. Purchases and grants arrive sealed: they are opened, compared with the catalogue as it
 * stands now, and booked only after the checks have passed. Changes to a purse are followed by
 * `tellPurse`, which has to come after them. Repeats are caught on several levels, by the sent
 * data, by the receipt, by the throttle and by uses that the game already knows. The panel sets
 * prices, offers and gifts, and can make answers get lost after the work is done.
 */
import { levelRecordOf } from '../achievements/pages';
import { kStoreHeatMapProductId, kStoreHiderProductId } from '@/core/catalogue/productIds';
import { ClaimType } from '@/features/economy/models/ClaimType';
import { kHourInSeconds } from '@/core/time/TimeConstants';
import { kSoloChallengeW2EEnergyPackage } from '@/features/solo-challenge/models/soloConstants';
import { signedIn } from '../accounts';
import { takeFilm } from '../adGrants';
import {
  kLevelPackage,
  packageRecord,
  packages,
  productIds,
  productRecord,
  typeOf,
  type Contents,
  type ServerPackage,
} from '../catalogue';
import { isSoldTo } from '../../rules/platformShop';
import { gameById } from '../games/games';
import { applyUse, isKnownUse } from '../games/applyUse';
import { clubOf } from '../clubs/clubs';
import { isBoost, sellBoost } from '../clubs/trophies';
import { buyFromClub } from '../clubStore';
import { giftRefusal, isGivenAway, kPushReward, noteGift } from '../gifts';
import { endOfferSoon, unaskedOffers } from '../offers';
import { eventGoodIds } from '../minigames/eventGoods';
import { playerCalled, players, type Player } from '../players';
import { claimFate, whenClaimsAreIn } from '../boxes';
import { countPowerUp } from '../goals/gameDeeds';
import { purseOf, tellPurse, type Purse } from '../purses';
import { unseal } from '../sealed';
import { isFirstReward } from '../season/rewards';
import { buyLevel } from '../season/sale';
import { noteVipSale } from '../season/vip';
import { action, Answer, choice, memory, named, now, refuse, service, toggle, type Request } from '../service';
import { tileBoxOf } from '../tileSets';
import { noteWheelSale } from '../wheel/payments';
import { configured } from './config';

/**
 * A package must be on offer and also be sold to the kind of client that the `client-id` header
 * names.
 */
const offeredTo = ({ headers }: Pick<Request, 'headers'>) =>
  [...packages.now.values()].filter(({ id, isOffered }) => isOffered && isSoldTo(headers['client-id'], id));

/** A package as it is sold: each product once a piece, goods for a time once. Coins and tickets stand in balances. */
const piecesOf = (contents: Contents): string[] =>
  Object.entries(contents).flatMap(([productId, quantity]) => {
    // Three pieces of a countable product become three entries with its id. For `stacking_expiry`
    // the quantity is a length of time, so 3600 must not become 3600 entries.
    const type = typeOf(productId);
    if (type === 'coin' || type === 'energy') return [];
    return Array.from({ length: type === 'stacking_expiry' ? 1 : quantity }, () => productId);
  });

/**
 * Unlike `piecesOf`, this lists each product once with its quantity, coins and energy included.
 */
const received = (contents: Contents) =>
  Object.entries(contents).map(([productId, quantity]) => ({ ...productRecord(productId), quantity }));

/**
 * Tells whether the device ordered what the package holds today. The store hider is not expected
 * in the order: contents of two hints and a hider match an order for two hints.
 */
const isSame = (asked: unknown, { contents }: ServerPackage): boolean => {
  const pairs = (asked as { product_identifier: string; quantity: number }[] | undefined) ?? [];
  const wanted = Object.fromEntries(pairs.map(({ product_identifier, quantity }) => [product_identifier, quantity]));
  const sold = Object.entries(contents).filter(([productId]) => productId !== 'lrm_store_hider');
  // Comparing the lengths catches products that the package lacks; the loop over what is sold
  // catches wrong quantities and missing products.
  return sold.length === pairs.length && sold.every(([productId, quantity]) => wanted[productId] === quantity);
};

/**
 * What was answered, by what was sent: networks repeat a request whose answer they have lost. It is looked up before the seal
 * is opened, whose key may be gone by then.
 */
const answers = memory(() => new Map<string, unknown>());

const once =
  (handle: (player: Player, request: Request) => unknown) =>
  (player: Player, request: Request): unknown => {
    // The key is the sealed text itself, so a repeat is recognised just when it was sent
    // unchanged. Whatever `handle` returned is kept, a refusal too: trying again after one needs a
    // newly sealed request.
    const sent = String(request.body?.data);
    if (!answers.now.has(sent)) answers.now.set(sent, handle(player, request));
    return answers.now.get(sent);
  };

/** The paint that is missing of a tile set: all of it, and at the price that the player has seen. */
function buyRestOfTileSet(player: Player, { metadata, package_products }: NonNullable<ReturnType<typeof unseal>>) {
  const { tileset_id: id = '', price } = (metadata ?? {}) as { tileset_id?: string; price?: number };
  const [asked] = (package_products ?? []) as { product_identifier: string; quantity: number }[];
  const tiles = tileBoxOf(player);
  // Both the amount and the price are worked out here and merely compared with the order. With 6
  // missing at 10 coins each, the order must say 6 and 60, or the device has seen an old state.
  const missing = tiles.missing(id);
  const purse = purseOf(player);
  if (!tiles.isRestForSale(id)) return refuse(422, { message: 'There is nothing to finish' });
  if (asked?.product_identifier !== id || asked.quantity !== missing)
    return refuse(422, { message: 'So much is not missing' });
  if (price !== missing * configured<number>('CustomTilesPaintPrice'))
    return refuse(422, { message: 'The price has changed' });
  if (price > purse.coins) return refuse(422, { message: 'There are too few coins' });
  // Coins go and paint comes without a wait in between, and the purse is told once both are
  // booked.
  purse.coins -= price;
  purse.add(id, missing);
  tellPurse(player);
  return { coin_balance: purse.coins, package_identifier: 'tileset_rest', purchased: [id] };
}

/** What was sold for which receipt: one that comes again pays nothing more. */
const receipts = memory(() => new Map<string, { readonly package_identifier: string; readonly purchased: string[] }>());

/** Goods for ever, of which one is enough. Another device may have bought them just before. */
const hasForEver = (player: Player, contents: Contents): boolean =>
  Object.keys(contents).some(
    id => id !== kStoreHiderProductId && typeOf(id) === 'durable' && purseOf(player).items.has(id),
  );

/** What becomes of the next purchases. */
const purchaseFates = ['are paid', 'are paid, but never confirmed'] as const;
const purchaseFate = memory<(typeof purchaseFates)[number]>(() => 'are paid');

/** The platform has written on it what was paid for, and by whom. */
function isReceiptFor(player: Player, { id }: ServerPackage, receipt: unknown): receipt is string {
  // A receipt reads as the package id, a blank and the player's id. Anything that is not a string
  // leaves both parts undefined and so matches nothing.
  const [productId, accountId] = typeof receipt === 'string' ? receipt.split(' ') : [];
  return productId === id && accountId === String(player.id);
}

/**
 * Checks the order step by step and changes nothing until the last refusal is behind it, so a
 * refused purchase costs nothing. Coin packages are checked by price, those for money by their
 * receipt.
 */
function buy(player: Player, { body }: Request) {
  const order = unseal(body?.data);
  if (!order) return refuse(400, { message: 'The order cannot be read' });
  // The rest of a tile set and a level have no fixed contents or price to compare, so they leave
  // for their own checks before the catalogue is asked.
  if (order.package_identifier === 'tileset_rest') return buyRestOfTileSet(player, order);
  if (order.package_identifier === kLevelPackage) return buyLevel(player, order.metadata);
  const found = packages.now.get(String(order.package_identifier));
  if (!found) return refuse(404, { message: 'There is no such package' });
  const purse = purseOf(player);
  const { id, contents, coins = 0, dollars } = found;
  if (!isSame(order.package_products, found)) return refuse(422, { message: 'The package holds something else now' });
  // A package priced at 80 coins refuses an order that says 70, even though the player could pay:
  // nobody pays a price that they have not seen.
  if (dollars === undefined && order.coin_cost !== coins) return refuse(422, { message: 'The price has changed' });
  const { metadata: receipt } = order;
  // Without a price in dollars, a package that costs no coins cannot be bought at all; such ones
  // go through `grant`.
  if (dollars === undefined ? coins <= 0 : !isReceiptFor(player, found, receipt))
    return refuse(422, { message: 'It was not paid' });
  // This must come before the check for lasting goods. A paid order sent again under a new seal
  // would otherwise be refused with 409, since the first one has already delivered. The balance is
  // read afresh, as it may have changed since.
  const known = receipts.now.get(String(receipt));
  if (known) return { ...known, coin_balance: purse.coins };
  if (hasForEver(player, contents)) return refuse(409, { message: 'The player has it already' });
  if (coins > purse.coins) return refuse(422, { message: 'There are too few coins' });
  const club = clubOf(player.plid);
  // A boost belongs to the club: `sellBoost` handles it and the purse gets nothing, though the
  // player pays.
  const isForClub = isBoost(contents);
  if (isForClub && !club) return refuse(422, { message: 'The player has no club' });
  // From here on no refusal follows, so the booking is not left half done by a check.
  purse.coins -= coins;
  const extra_data = isForClub ? sellBoost(club!, player.plid, contents) : undefined;
  if (!isForClub) purse.addAll(contents);
  purse.bought.add(id);
  noteWheelSale(player, id);
  noteVipSale(player, id);
  tellPurse(player);
  const sold = { package_identifier: id, purchased: piecesOf(contents), ...(extra_data && { extra_data }) };
  // Only sales for money are remembered by receipt; a repeated coin purchase is recognised by its
  // sealed data in `once`.
  if (dollars !== undefined) receipts.now.set(String(receipt), sold);
  return { ...sold, coin_balance: purse.coins };
}

/**
 * The sale is carried out first and just its answer is replaced by a 504. As this wraps `once`,
 * the true answer is kept inside, and the same request sent again gets it when the fate is back to
 * "are paid".
 */
const mayGetLost =
  (sell: (player: Player, request: Request) => unknown) =>
  (player: Player, request: Request): unknown => {
    const sold = sell(player, request);
    return purchaseFate.now === 'are paid' ? sold : refuse(504, { message: 'The answer got lost' });
  };

/**
 * Gives a package without payment, for one of three reasons: a film was watched, it is a first
 * reward, or it is among those given away. The wish carries the player's id, which must be that of
 * the signed-in player.
 */
function grant(player: Player, { body }: Request) {
  const wish = unseal(body?.data);
  if (!wish) return refuse(400, { message: 'The wish cannot be read' });
  if (wish.user_id !== player.id) return refuse(403, { message: 'This is another player' });
  const found = packages.now.get(String(wish.package_id));
  const isForFilm = found?.id === kSoloChallengeW2EEnergyPackage;
  const isFirst = isFirstReward(player, String(wish.package_id));
  if (!found || !(isForFilm || isFirst || isGivenAway(found.id)))
    return refuse(404, { message: 'This package is not given away' });
  const purse = purseOf(player);
  const { id, contents } = found;
  if (hasForEver(player, contents)) return refuse(422, { message: 'The player has had it' });
  // A first reward that was already taken is refused with 412; in the other cases `giftRefusal`
  // decides and names the status.
  const refusal = isFirst && purse.bought.has(id) ? 412 : giftRefusal(player, id);
  if (refusal) return refuse(refusal, { message: 'There is nothing to give' });
  const throttle = `${id} ${String(wish.throttle_id)}`;
  // A wish without a throttle id is not held back here. The film is asked for last, so that a wish
  // refused for another reason does not get as far as `takeFilm`.
  if (wish.throttle_id && purse.grants.has(throttle)) return refuse(412, { message: 'The player has just had it' });
  // The ad service tells of films: a device could say anything.
  if (isForFilm && !takeFilm(player, 'SoloChallengeEnergy')) return refuse(402, { message: 'Nobody knows of a film' });
  purse.grants.add(throttle);
  noteGift(player, id);
  // Marking the first reward as bought is what makes the check above refuse it the next time.
  if (isFirst) purse.bought.add(id);
  purse.addAll(contents);
  tellPurse(player);
  return { reward_package: id, package_products: received(contents) };
}

/**
 * Spends one piece of a product, in a game or outside one. The game is changed before the piece is
 * taken, so a use that the game refuses costs nothing.
 */
function use(player: Player, { body }: Request) {
  const { product_identifier, game_id, offline_game } = body ?? {};
  const known = offline_game ? undefined : gameById(game_id);
  // A game in which the player does not take part is treated like none, as is an offline one.
  const game = known?.playerIds.includes(player.id) ? known : undefined;
  // A function and no value, because the game's data must be read after `applyUse` has worked on
  // it.
  const answer = () => ({ product_identifier, ...(game && { game_data: { ...game.game_data, game_id } }) });
  // A use that the game already knows is a repeat: it is answered as before, without taking a
  // second piece.
  if (game && isKnownUse(game, player, body)) {
    // The device has taken a piece off its own count.
    tellPurse(player);
    return answer();
  }
  // Covers a product that the player never had as well as one used up to 0.
  const item = purseOf(player).items.get(product_identifier);
  if (!item?.uses) return refuse(422, { message: 'None is left' });
  // A text means that the game refuses, and nothing means success. Without a game there is no
  // message, and the piece is simply spent.
  const message = game && applyUse(game, player, body);
  if (message) return refuse(412, { message });
  item.uses -= 1;
  tellPurse(player);
  if (game) countPowerUp(player, game, product_identifier);
  return answer();
}

/** By claimable id; what was paid before is left out. */
async function claim(player: Player, { body }: Request) {
  // The fate is read once at the start. "is refused once" sets the panel back to "is paid"
  // straight away, yet this request still goes by the old value and is refused.
  const fate = claimFate.now;
  if (fate === 'is refused once') claimFate.now = 'is paid';
  if (fate.startsWith('is refused')) return refuse(422, { message: 'The rewards are not given out now' });
  await whenClaimsAreIn();
  const purse = purseOf(player);
  const ids = String(body?.claimable_ids ?? '').split(',');
  // The ids come as one text, such as "4,9". An id for which the purse pays nothing is left out of
  // the answer instead of making the whole request fail.
  const claimed = ids.flatMap(id => {
    const entries = purse.claim(Number(id));
    return entries.length > 0 ? [[id, entries]] : [];
  });
  // By now the rewards are in the purse. The device learns nothing of it, neither from the answer
  // nor from `tellPurse`.
  if (fate === 'is paid, but never confirmed') return refuse(504, { message: 'The answer got lost' });
  tellPurse(player);
  return Object.fromEntries(claimed) as object;
}

/**
 * Compares whole seconds, and strictly: a package changed at 5400 ms counts as second 5, so it
 * comes with `packages_since` 4 and not with 5. Without the parameter the start is 0.
 */
const packagesSince = (request: Request) =>
  offeredTo(request)
    .filter(({ updatedAt }) => Math.floor(updatedAt / 1000) > Number(request.query.packages_since ?? 0))
    .map(packageRecord);

/** What the panel's buttons give, and to whom. */
const gift = memory(() => ({ to: 'Maya', product: kStoreHeatMapProductId, reward: ClaimType.WatchToEarn as string }));

/**
 * Changes a purse for the panel and tells its owner afterwards. An unknown name is passed over in
 * silence.
 */
const changePurse = (name: string, change: (purse: Purse) => unknown): void => {
  const player = playerCalled(name);
  if (!player) return;
  change(purseOf(player));
  tellPurse(player);
};

export default service({
  title: 'Economy',
  routes: {
    'GET hubix/packages/index_v2': signedIn((_player, request) => packagesSince(request)),
    'GET hubix/packages': signedIn((_player, request) => packagesSince(request)),
    'GET hubix/packages/active_identifiers': signedIn((_player, request) => ({
      active_identifiers: offeredTo(request).map(({ id }) => id),
    })),
    'GET hubix/packages/purchased': signedIn(player =>
      Object.fromEntries([...packages.now.keys()].map(id => [id, purseOf(player).bought.has(id)])),
    ),
    'GET hubix/inventory_items': signedIn(player => purseOf(player).record),
    'GET hubix/coin_transactions/balance': signedIn(player => ({ coin_balance: purseOf(player).coins })),
    'POST hubix/coin_transactions': signedIn(mayGetLost(once(buy))),
    'POST hubix/packages/grant': signedIn(once(grant)),
    'POST hubix/inventory_items/use': signedIn(use),
    'POST hubix/inventory_items/claim': signedIn(claim),
    'POST hubix/inventory_items/extended_claim': signedIn(async (player, request) => {
      // A refusal from `claim` is passed on as it is, since wrapping it would turn it into a
      // successful answer. The level record is read after the claim, so it includes what the
      // rewards have changed.
      const claimable_items = await claim(player, request);
      return claimable_items instanceof Answer ? claimable_items : { claimable_items, user: levelRecordOf(player) };
    }),
    'GET hubix/coin_products': signedIn((_player, { query }) => {
      const types = (query.product_types ?? '').split(',');
      // Goods of events are not among `productIds` and are added here, so that a device can ask
      // for their types too.
      return [...productIds, ...eventGoodIds].filter(productId => types.includes(typeOf(productId))).map(productRecord);
    }),
    'POST hubix/coin_products/purchase': signedIn(mayGetLost(buyFromClub)),
  },
  switches: {
    'Coins of': named(
      () =>
        players.now.map(player => ({
          name: player.called,
          fields: { Coins: purseOf(player).coins },
          isChanged: false,
        })),
      ({ name, fields }) => changePurse(name, purse => (purse.coins = Number(fields?.Coins) || 0)),
    ),
    Package: named(
      () =>
        [...packages.now.values()].map(({ id, coins = 0, isOffered: Offered }) => ({
          name: id,
          fields: { Offered, Coins: coins },
          isChanged: !Offered,
        })),
      ({ name, fields }) => {
        const found = packages.now.get(name);
        if (!found) return;
        // A missing field counts as offered; just an explicit false takes the package off sale.
        found.isOffered = fields?.Offered !== false;
        // The server tells of a new price, and never of an offer that has come back.
        if (fields?.Coins !== undefined) Object.assign(found, { coins: Number(fields.Coins), updatedAt: now() });
      },
    ),
    Purchases: choice(
      purchaseFates,
      () => purchaseFate.now,
      fate => (purchaseFate.now = fate),
    ),
    'End an offer soon': action(endOfferSoon),
    'Offers come unasked': toggle(
      () => unaskedOffers.now,
      isOn => (unaskedOffers.now = isOn),
    ),
    'Gift for': choice(
      ['Maya', 'Greta', 'Leo', 'Hana', 'Rosa', 'Noor'],
      () => gift.now.to,
      to => (gift.now.to = to),
    ),
    Product: choice(
      productIds,
      () => gift.now.product,
      product => (gift.now.product = product),
    ),
    'Give it': action(() => {
      const { to, product } = gift.now;
      // Goods for a time are counted in seconds and get an hour, other products get one piece.
      changePurse(to, purse => purse.add(product, typeOf(product) === 'stacking_expiry' ? kHourInSeconds : 1));
    }),
    Reward: choice(
      Object.values(ClaimType),
      () => gift.now.reward,
      reward => (gift.now.reward = reward),
    ),
    'Promise it': action(() => changePurse(gift.now.to, purse => purse.promise(gift.now.reward, kPushReward))),
  },
});
