/*
 * Builds the shop's goods: which products exist, of what type, in which packages and at what
 * price. The list in all is put together once at loading, from the constants here and the plans of
 * other features; packages then copies it for each world and adds what may change there.
 * packageRecord and productRecord turn the entries into the form that the app reads. Packages are
 * found by identifier, so ids made by helpers such as filmPackageId and boxPackageId have to match
 * those in the list.
 */
import * as ids from '@/core/catalogue/productIds';
import { CoinProductType } from '@/features/economy/models/CoinProductType';
import { experimentDefaults as dailyDefaults } from '@/features/daily-challenge/experimentDefaults';
import { boxAssetNames } from '@/features/rewards/boxes/boxProducts';
import { kTilesPackage } from '@/features/friends/referrals/experimentDefaults';
import {
  initialGrants,
  kInitialGrantFtueForesightFlag,
  kInitialGrantFtueForesightPackage,
  kInitialGrantFtueSoloSeriesEnergyFlag,
  kInitialGrantFtueSoloSeriesEnergyPackage,
} from '@/features/economy/models/initialGrants';
import { kSeasonPassBundleAdsFreeProduct } from '@/features/season-pass/sale/passBundles';
import { kOneMoreMovePackage, kSoloChallengeW2EEnergyPackage } from '@/features/solo-challenge/models/soloConstants';
import { coinGoods, dollarPrices } from '../rules/platformShop';
import { collectionCoinConfigs, orbitPackages } from './collections/collectionCoins';
import { badges } from './badges';
import { rewardsOfLevels } from './achievements/levels';
import { frameConfigs, frameIds, framesForSale } from './frames';
import { gifts } from './gifts';
import { kComebackOffer, kNewPlayersWeek, kNoBannersMonth, kTidesOffer } from './offers';
import { badgeConfigs, badgeIds, levelPackages, vipPackages, vipProductIds } from './season/plannedSeasons';
import { eventGoodConfigs, eventGoodIds } from './minigames/eventGoods';
import { memory, now } from './service';
import { stickerConfigs, stickerIds, stickerSets } from './stickers';
import { tileSetIds } from './tileSets';
import { wheelPrices } from './wheel/wheelPrices';

/**
 * These are product types, used as values in the table below. Badge is thus a member of the enum
 * here, not the Badge interface of badges.ts.
 */
const {
  Badge,
  Coin,
  Consumable,
  Durable,
  Energy,
  IVRA,
  MinigameEvents,
  ProfileFrame,
  SeasonPass,
  StackingExpiry,
  Sticker,
  Tileset,
} = CoinProductType;

/** While a player holds it, the daily pack rests. */
export const kDailyPackRest = `daily_pack${ids.kCooldownSuffix}`;
/**
 * The package carries kDailyPackRest for one day among its contents, so buying it also starts its
 * own rest.
 */
export const kDailyPack = 'daily_pack';

/** The next level of a season. */
export const kLevelPackage = 'lrm_season_level_unlock_package';

/**
 * In seconds, unlike times from now(), which are in milliseconds. Goods that run out are counted
 * in seconds too: the month without ads holds 30 * kDay, which is 2,592,000.
 */
const kHour = 3600;
const kDay = 24 * kHour;

/** Everything else is counted. */
const types: Readonly<Record<string, CoinProductType>> = {
  [ids.kStoreCoinProductId]: Coin,
  [ids.kMysteryBoxCoinProductId]: Coin,
  [ids.kSoloSeriesEnergyProductId]: Energy,
  [ids.kQuickPlayEventsEnergyProductId]: Energy,
  [ids.kStoreTempNoAdsProductId]: StackingExpiry,
  [ids.kStoreTempNoBannerAdsProductId]: StackingExpiry,
  [kDailyPackRest]: StackingExpiry,
  [`powerup_bundle${ids.kCooldownSuffix}`]: StackingExpiry,
  [ids.kStoreNoAdsProductId]: Durable,
  [ids.kStoreHiderProductId]: Durable,
  ...Object.fromEntries(initialGrants.map(({ flag }) => [flag, Durable])),
  [kInitialGrantFtueForesightFlag]: Durable,
  [kInitialGrantFtueSoloSeriesEnergyFlag]: Durable,
  ...Object.fromEntries(boxAssetNames.map(name => [name, IVRA])),
  ...Object.fromEntries(tileSetIds.map(id => [id, Tileset])),
  ...Object.fromEntries(stickerIds.map(id => [id, Sticker])),
  ...Object.fromEntries(frameIds.map(id => [id, ProfileFrame])),
  ...Object.fromEntries(badgeIds.map(id => [id, Badge])),
  ...Object.fromEntries(vipProductIds.map(id => [id, Durable])),
  [kSeasonPassBundleAdsFreeProduct]: SeasonPass,
  ...Object.fromEntries(eventGoodIds.map(id => [id, MinigameEvents])),
};

/**
 * A product that the table lacks is Consumable, so a new product that is owned for good, runs out
 * or has a type of its own needs an entry above. The entries are spread in order: if an id appears
 * twice, the later type wins.
 */
export const typeOf = (productId: string): CoinProductType => types[productId] ?? Consumable;

/**
 * By product, how much of it. What the number means depends on the product: pieces for counted
 * goods, seconds for those of type StackingExpiry, and 1 for flags and other things that one
 * simply has.
 */
export type Contents = Readonly<Record<string, number>>;

/**
 * One package as the server keeps it. The entries of all lack isOffered and updatedAt, which
 * packages adds for each world. Price and place are independent of each other: a package may cost
 * coins and yet have no place in the store, as the foresight packs do.
 */
export type ServerPackage = {
  readonly id: string;
  readonly contents: Contents;
  readonly thumbnail: string;
  /** In coins; without a price it is only given. */
  readonly coins?: number;
  /** In dollars: the platform's shop sells it. */
  readonly dollars?: number;
  /** Where the store shows it, if it does. */
  readonly place?: Place;
  /** What the app is told beyond the contents. */
  readonly configs?: object;
  /**
   * May change while the world runs, as may updatedAt; the other fields are readonly.
   * packageRecord does not pass it on, so the record looks the same whether the package is offered
   * or not.
   */
  isOffered: boolean;
  /** Milliseconds. */
  updatedAt: number;
};

/**
 * The names are those that the app reads, since packageRecord spreads a place into the record as
 * it is.
 */
type Place = { readonly store_tab: string; readonly store_subtab: string; readonly is_new?: boolean };

/**
 * place(1, 2) gives tab_1 and tab_1_tab_sub_2: the section's name repeats the tab's. is_new is set
 * even when false and takes the place of the false that packageRecord writes first.
 */
const place = (tab: 0 | 1 | 2, section: number, is_new = false): Place => ({
  store_tab: `tab_${tab}`,
  store_subtab: `tab_${tab}_tab_sub_${section}`,
  is_new,
});

/** Coins for a film: the first of the day, the second and so on. */
export const filmCoins = [5, 10, 15, 25] as const;
/**
 * payFilm promises a package by this id, and all holds one for each amount in filmCoins, such as
 * film_coins_5. An amount outside that list would name a package that does not exist.
 */
export const filmPackageId = (count: number): string => `film_coins_${count}`;

/** The package in which a box is given. */
export const boxPackageId = (assetName: string): string => `lrm3_${assetName}`;

/**
 * What a package may have beyond its contents. Without coins, packageRecord sends a coin_cost of
 * 0; without dollars it leaves usd_cost and mtx_identifier out.
 */
type Price = Pick<ServerPackage, 'coins' | 'configs' | 'dollars' | 'place'>;
const pack = (id: string, thumbnail: string, contents: Contents, price: Price = {}) => ({
  id,
  thumbnail,
  contents,
  ...price,
});

/** Each larger pack is cheaper by the piece: what it costs, in single ones. */
const sizes = [
  [1, 'small', 1],
  [5, 'medium', 4.5],
  [15, 'large', 12],
] as const;

/**
 * Makes the packs of 1, 5 and 15 of a product from its price for one. At 20 coins they cost 20, 90
 * and 240, since five are charged as 4.5 and fifteen as 12; rounding keeps coins whole for other
 * prices. Without a section the packs have no place in the store. The test is for undefined
 * because 0 is a section too, the one of the word finder. newSize names the one size that is
 * marked as new.
 */
const packsOf = (
  productId: string,
  prefix: string,
  picture: string,
  price: number,
  section?: number,
  newSize?: string,
) =>
  sizes.map(([count, size, singles]) =>
    pack(
      `${prefix}${count}`,
      `pack_${picture}_${size}`,
      { [productId]: count },
      {
        coins: Math.round(price * singles),
        ...(section !== undefined && { place: place(1, section, size === newSize) }),
      },
    ),
  );

/**
 * Sold for dollars only, all in the first section of the first tab. Ids and prices come from
 * coinGoods, which the rules for the platform's shop define, so an amount is changed there and not
 * here.
 */
const coinPacks = coinGoods.map(({ id, size, coins: count, dollars }) =>
  pack(id, `pack_coins_${size}`, { [ids.kStoreCoinProductId]: count }, { dollars, place: place(0, 0) }),
);

/** Hours in which a club's trophies count double. */
const boostPrices = { lrm3_trophy_boost_1h: 60, lrm3_trophy_boost_3h: 150, lrm3_trophy_boost_24h: 900 };

/** By package: what a power-up's upgrade costs for one move, or the meter for an hour. It leaves nothing in the inventory. */
const upgrades = {
  lrm3_heat_map_plus_classic: 15,
  lrm3_heat_map_plus_sochal: 15,
  lrm3_heat_map_plus_dwp: 15,
  lrm3_vision_plus_classic: 25,
  lrm3_vision_plus_sochal: 25,
  lrm3_vision_plus_dwp: 25,
  lrm3_swap_supercharge_classic: 30,
  lrm3_swap_supercharge_sochal: 30,
  lrm3_word_strength_meter: 40,
};

/**
 * Taken by position, so this line depends on the order of initialGrants: if two entries there
 * changed places, their packages would swap contents in welcome.
 */
const [coins, heatMap, hindsight, swapPlus, wordFinder, tileBoost] = initialGrants.map(({ packageId }) => packageId);
/**
 * Only the goods. The list below adds each grant's flag, so the package for coins holds 250 of
 * them and one flag. For a grant without an entry here the spread adds nothing and the package
 * holds the flag alone.
 */
const welcome: Readonly<Record<string, Contents>> = {
  [coins!]: { [ids.kMysteryBoxCoinProductId]: 250 },
  [heatMap!]: { [ids.kStoreHeatMapProductId]: 3 },
  [hindsight!]: { [ids.kStoreHindsightProductId]: 3 },
  [swapPlus!]: { [ids.kStoreSwapPlusProductId]: 3 },
  [wordFinder!]: { [ids.kStoreWordFinderProductId]: 3 },
  [tileBoost!]: { [ids.kStoreTileBoostPowerupProductId]: 2 },
};

/**
 * The templates of all packages, shared by every world and not meant to be changed. Three kinds
 * stand side by side: for coins, for dollars, and without a price, which are only given. Some have
 * empty contents because the payment itself is what counts, as with upgrades or founding a club.
 * Others carry a flag or a rest beside the goods, so that having received them shows in the
 * inventory. Ids have to be unique: in the Map made from this list, a later package would replace
 * an earlier one with the same id.
 */
const all = [
  ...coinPacks,
  ...packsOf(ids.kStoreHeatMapProductId, 'lrm2_heat_map_', 'hm', 20, 2),
  ...packsOf(ids.kStoreHindsightProductId, 'lrm2_hindsight_', 'hs', 40, 1),
  ...packsOf(ids.kStoreSwapPlusProductId, 'lrm2_tile_swap_plus_', 'sw', 20, 3, 'medium'),
  ...packsOf(ids.kStoreWordFinderProductId, 'lrm3_word_finder_', 'wf', 40, 0),
  ...packsOf(ids.kStoreTileBoostPowerupProductId, 'lrm3_tile_boost_', 'tb', 30, 4),
  ...packsOf(ids.kStoreForesightPowerupProductId, 'lrm3_foresight_', 'fs', 20),
  ...Object.entries(upgrades).map(([id, coins]) => pack(id, 'icon_super_charge', {}, { coins })),
  pack(kOneMoreMovePackage, 'icon_super_charge', {}, { coins: 30 }),
  ...Object.entries(wheelPrices).map(([id, coins]) => pack(id, 'icon_super_charge', {}, { coins })),
  pack(kSoloChallengeW2EEnergyPackage, 'pack_tickets_small', { [ids.kSoloSeriesEnergyProductId]: 1 }),
  pack('solo_tickets_3', 'pack_tickets_small', { [ids.kSoloSeriesEnergyProductId]: 3 }, { coins: 60 }),
  ...[5, 4, 3, 2, 1].map(count =>
    pack(
      `qpe_tickets_${count === 5 ? 'full' : count}`,
      'qpe_icon_ticket_small',
      { [ids.kQuickPlayEventsEnergyProductId]: count },
      { coins: 10 * count },
    ),
  ),
  pack('clubs_coins_10', 'pack_clubs_coins', { [ids.kGuildsCoin]: 10 }, { coins: 100 }),
  ...Object.entries(boostPrices).map(([id, coins]) => pack(id, 'icon_trophy_boost', { [id]: 1 }, { coins })),
  pack('lrm3_create_guild', 'icon_super_charge', {}, { coins: 100 }),
  pack('no_ads_hour', 'no_ads_for_coins', { [ids.kStoreTempNoAdsProductId]: kHour }, { coins: 50 }),
  pack(
    'no_ads_month',
    'image_ads_free_30',
    { [ids.kStoreTempNoAdsProductId]: 30 * kDay },
    { dollars: dollarPrices.no_ads_month, place: place(2, 1) },
  ),
  pack(
    'no_ads_for_ever',
    'image_ads_free',
    { [ids.kStoreNoAdsProductId]: 1 },
    { dollars: dollarPrices.no_ads_for_ever },
  ),
  pack(
    kDailyPack,
    'pack_hm_small',
    { [ids.kStoreHeatMapProductId]: 1, [ids.kStoreHiderProductId]: 1, [kDailyPackRest]: kDay },
    { coins: 5 },
  ),
  pack(kInitialGrantFtueForesightPackage, 'pack_fs_small', {
    [ids.kStoreForesightPowerupProductId]: 3,
    [kInitialGrantFtueForesightFlag]: 1,
  }),
  pack(kInitialGrantFtueSoloSeriesEnergyPackage, 'pack_tickets_small', {
    [ids.kSoloSeriesEnergyProductId]: 3,
    [kInitialGrantFtueSoloSeriesEnergyFlag]: 1,
  }),
  ...boxAssetNames.map(name => pack(boxPackageId(name), name, { [name]: 1 })),
  pack(dailyDefaults.DailyChallenge.reward_package, 'mystery_box_bronze_03', { mystery_box_bronze_03: 1 }),
  ...filmCoins.map(count => pack(filmPackageId(count), 'pack_coins_small', { [ids.kStoreCoinProductId]: count })),
  pack('com.vantrel.lrm.stack_of_coins_webstore', 'pack_coins_large', { [ids.kStoreCoinProductId]: 1800 }),
  pack(kTilesPackage, 'pack_coins_small', { tileset_wave: 100 }),
  pack('iris_paint_20', 'pack_coins_small', { tileset_iris: 20 }, { coins: 90 }),
  ...initialGrants.map(({ packageId, flag }) =>
    pack(packageId, 'pack_coins_small', { ...welcome[packageId], [flag]: 1 }),
  ),
  pack(
    'lrm3_bundle_ads_free',
    'store_bundles_adfree',
    { [ids.kStoreTempNoAdsProductId]: 90 * kDay, [ids.kStoreCoinProductId]: 1000 },
    { dollars: dollarPrices.lrm3_bundle_ads_free, place: place(2, 0) },
  ),
  pack(
    'lrm3_bundle_powerup',
    'store_bundles_powerpack',
    {
      [ids.kStoreWordFinderProductId]: 10,
      [ids.kStoreHindsightProductId]: 10,
      [ids.kStoreHeatMapProductId]: 10,
      [ids.kStoreSwapPlusProductId]: 10,
      [`powerup_bundle${ids.kCooldownSuffix}`]: 7 * kDay,
    },
    { dollars: dollarPrices.lrm3_bundle_powerup, place: place(2, 0) },
  ),
  pack(
    kTidesOffer,
    'store_bundles_powerpack',
    {
      [ids.kStoreCoinProductId]: 1800,
      [ids.kStoreWordFinderProductId]: 5,
      [ids.kStoreHindsightProductId]: 5,
      [ids.kStoreHeatMapProductId]: 3,
      [ids.kStoreSwapPlusProductId]: 5,
    },
    { dollars: dollarPrices[kTidesOffer], place: place(2, 3) },
  ),
  pack(
    kComebackOffer,
    'pack_coins_medium',
    { [ids.kStoreCoinProductId]: 600, [ids.kStoreWordFinderProductId]: 3 },
    { dollars: dollarPrices[kComebackOffer], place: place(2, 3) },
  ),
  ...framesForSale.map(name =>
    pack(
      `lrm3_frame_${name}`,
      `profile_frame_${name}`,
      { [`profile_frame_${name}`]: 1 },
      { coins: 450, place: place(2, 2) },
    ),
  ),
  // The old store sells these, which only the inventory's first version shows.
  ...['lrm2_profile_frame_plum', 'lrm2_profile_frame_mint'].map(id => pack(id, id, { [id]: 1 }, { coins: 300 })),
  ...stickerSets.map(({ id, ordering, configs }) =>
    pack(id, ordering[0]!, Object.fromEntries(ordering.map(stickerId => [stickerId, 1])), { configs }),
  ),
  // The store leaves these out: an app of this version cannot deliver the one, and the other has no price.
  pack('time_machine_1', 'pack_hs_small', { time_machine: 1 }, { coins: 70, place: place(1, 1) }),
  pack('lrm2_hindsight_free', 'pack_hs_small', { [ids.kStoreHindsightProductId]: 1 }, { place: place(1, 1) }),
  // Only offers lead to these.
  pack(
    kNoBannersMonth,
    'image_ads_free_30',
    { [ids.kStoreTempNoBannerAdsProductId]: 30 * kDay },
    { dollars: dollarPrices[kNoBannersMonth] },
  ),
  pack(
    kNewPlayersWeek,
    'image_ads_free',
    { [ids.kStoreTempNoAdsProductId]: 7 * kDay },
    { dollars: dollarPrices[kNewPlayersWeek] },
  ),
  ...Object.entries(gifts).map(([id, { contents }]) => pack(id, 'pack_coins_small', contents)),
  ...levelPackages,
  ...orbitPackages.map(({ contents, id, thumbnail }) => pack(id, thumbnail, contents)),
  ...rewardsOfLevels,
  ...vipPackages,
  // What it costs depends on the level.
  pack(kLevelPackage, 'pack_coins_small', { [ids.kStoreHiderProductId]: 1 }, { coins: 500 }),
];

/** All that there is to have, by identifier. */
export const packages = memory(() => {
  // One day before the world begins; the factor turns the seconds of kDay into milliseconds.
  const updatedAt = now() - kDay * 1000;
  // Each entry is copied, so a change to isOffered or updatedAt stays in its world and a new world
  // starts from the templates. The copy is shallow: contents, place and configs are still the
  // shared objects and must not be written to.
  return new Map<string, ServerPackage>(all.map(each => [each.id, { ...each, isOffered: true, updatedAt }]));
});

/** Every product that a package holds, and those that other features give. */
export const productIds = [
  ...new Set([...all.flatMap(({ contents }) => Object.keys(contents)), ...stickerIds, ...frameIds]),
];

/**
 * A plain name made from the identifier: no_ads_month becomes No ads month. Only the first letter
 * is raised, and prefixes stay, as in Lrm3 trophy boost 1h.
 */
const nameOf = (productId: string) => productId.replaceAll('_', ' ').replace(/^./, first => first.toUpperCase());

/**
 * What the app learns about a product, alone or as part of a package, where packageRecord adds the
 * quantity. Products of type Badge also bring the matching entries of badges.ts, found by picture
 * name: badge_kite finds the kite. If none matches, the list is empty.
 */
export const productRecord = (product_identifier: string) => ({
  product_identifier,
  product_type: typeOf(product_identifier),
  product_name: nameOf(product_identifier),
  ...configsOf(product_identifier),
  ...(typeOf(product_identifier) === Badge && {
    badges: Object.values(badges).filter(({ image_name }) => image_name === product_identifier),
  }),
});

function configsOf(productId: string) {
  // Each feature is asked in turn and the first that knows the product answers; the later ones are
  // not asked then. A feature has to return null or undefined for products of others, or it would
  // hide those after it.
  const client_configs =
    stickerConfigs(productId) ??
    frameConfigs(productId) ??
    badgeConfigs(productId) ??
    collectionCoinConfigs(productId) ??
    eventGoodConfigs(productId);
  // Without configs this returns nothing to spread, so the record lacks the key client_configs
  // instead of holding an empty one.
  return client_configs && { client_configs };
}

/** As the app gets it. */
export const packageRecord = ({
  id,
  contents,
  thumbnail,
  coins: coin_cost = 0,
  dollars,
  place: whereabouts,
  configs,
  updatedAt,
}: ServerPackage) => ({
  package_identifier: id,
  package_name: nameOf(id),
  thumbnail_image: thumbnail,
  coin_cost,
  ...(dollars !== undefined && { usd_cost: dollars, mtx_identifier: id }),
  is_new: false,
  ...(configs && { client_configs: configs }),
  ...whereabouts,
  updated_at: new Date(updatedAt).toISOString(),
  package_products: Object.entries(contents).map(([productId, quantity]) => ({
    ...productRecord(productId),
    quantity,
  })),
});
