import * as ids from '@/core/catalogue/productIds';
import type { BoxAssetName } from '@/features/rewards/boxes/boxProducts';
import type { Contents } from '../catalogue';
import { orbitPackageId, orbitPackages } from '../collections/collectionCoins';

/** A package that levels give. Boxes are in the catalogue already. */
export interface LevelPackage {
  readonly id: string;
  readonly contents: Contents;
  readonly thumbnail: string;
}
type Reward = BoxAssetName | LevelPackage;

/** What a level gives everybody, and those with the VIP side. */
export interface Level {
  readonly free: Reward;
  readonly vip: Reward;
  readonly isBonus?: boolean;
  /** Its VIP reward is to be had in this season alone. */
  readonly isExclusive?: boolean;
}

/** What only one season has, in the order in which its levels give it. */
export interface SeasonLooks {
  readonly frames: readonly [string, string, string];
  readonly stickers: readonly [string, string, string, string];
  readonly tileSets: readonly [string, string];
  readonly badge: string;
}

const goods = (productId: string, thumbnail: string, count: number): LevelPackage => ({
  id: `season_${productId}_${count}`,
  contents: { [productId]: count },
  thumbnail,
});
const powerUps = (productId: string, picture: string) => (count: number) =>
  goods(productId, `pack_${picture}_${count > 2 ? 'medium' : 'small'}`, count);
const finders = powerUps(ids.kStoreWordFinderProductId, 'wf');
const hindsights = powerUps(ids.kStoreHindsightProductId, 'hs');
const heatMaps = powerUps(ids.kStoreHeatMapProductId, 'hm');
const swaps = powerUps(ids.kStoreSwapPlusProductId, 'sw');
const coins = (count: number) =>
  goods(ids.kMysteryBoxCoinProductId, `pack_coins_${count < 100 ? 'small' : 'medium'}`, count);
const orbitCoins: LevelPackage = orbitPackages.find(({ id }) => id === orbitPackageId(10))!;
const tickets = (count: number) => goods(ids.kSoloSeriesEnergyProductId, 'sc_ticket_large', count);
/** A tile set comes with all its tiles at once. */
const look = (productId: string) => goods(productId, productId, productId.startsWith('tileset_') ? 100 : 1);

const kBonusLevels = 10;
const bonusLevels: readonly Level[] = Array.from({ length: kBonusLevels }, () => ({
  free: coins(50),
  vip: 'mystery_box_silver_05',
  isBonus: true,
}));

/** All that a season gives, from its first level to the last bonus level. */
export const levelsOf = (key: string, { badge, frames, stickers, tileSets }: SeasonLooks): readonly Level[] => [
  // Players ask for this one by its name: no other season may have it.
  { free: { ...coins(100), id: `season_${key}_welcome` }, vip: coins(200) },
  { free: coins(20), vip: finders(2) },
  { free: hindsights(1), vip: 'mystery_box_bronze_02' },
  { free: 'mystery_box_bronze_02', vip: look(stickers[0]) },
  { free: coins(40), vip: tickets(2) },
  { free: coins(40), vip: swaps(3) },
  { free: heatMaps(2), vip: 'mystery_box_silver_05' },
  { free: swaps(1), vip: finders(3) },
  { free: swaps(1), vip: coins(150) },
  { free: tickets(1), vip: 'mystery_box_gold_06' },
  { free: coins(60), vip: hindsights(3) },
  { free: finders(2), vip: look(frames[0]) },
  { free: 'mystery_box_bronze_02', vip: look(tileSets[0]) },
  { free: orbitCoins, vip: look(stickers[1]) },
  { free: coins(60), vip: look(tileSets[1]), isExclusive: true },
  { free: look(stickers[2]), vip: 'mystery_box_silver_05' },
  { free: tickets(1), vip: look(badge), isExclusive: true },
  { free: hindsights(2), vip: tickets(3) },
  { free: 'mystery_box_bronze_02', vip: finders(5) },
  { free: coins(80), vip: look(frames[1]), isExclusive: true },
  { free: hindsights(1), vip: swaps(5) },
  { free: coins(80), vip: 'mystery_box_gold_06' },
  { free: heatMaps(2), vip: look(stickers[3]) },
  { free: coins(60), vip: hindsights(5) },
  { free: 'mystery_box_bronze_02', vip: coins(250) },
  { free: tickets(2), vip: 'mystery_box_silver_05' },
  { free: heatMaps(1), vip: finders(5) },
  { free: swaps(2), vip: heatMaps(5) },
  { free: coins(100), vip: 'mystery_box_platinum_07' },
  { free: 'mystery_box_gold_06', vip: look(frames[2]), isExclusive: true },
  ...bonusLevels,
];

/** Points from the level before: the first ones are quickly done. */
export function pointsTo(level: number): number {
  if (level === 0) return 0;
  if (level < 4) return 100;
  if (level < 12) return 300;
  return level < 30 ? 500 : 800;
}
