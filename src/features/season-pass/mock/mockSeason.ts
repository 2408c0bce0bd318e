import { ChallengeType } from '@/core/catalogue/ChallengeType';
import * as ids from '@/core/catalogue/productIds';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { SeasonLevelRecord } from '@/features/challenges';

/** A season for developers, as the server would send it. */
export const kMockSeasonId = 9999;
/** No platform sells it: it is there for the dialogs that the developers' menu opens. */
const kMockPass = 'mock_season_pass';

type Goods = readonly [productId: string, quantity: number, picture: string];

const coins = (count: number): Goods => [ids.kMysteryBoxCoinProductId, count, 'pack_coins_small'];
const finders: Goods = [ids.kStoreWordFinderProductId, 2, 'pack_wf_small'];
const hindsights: Goods = [ids.kStoreHindsightProductId, 3, 'pack_hs_medium'];
const swaps: Goods = [ids.kStoreSwapPlusProductId, 2, 'pack_sw_small'];
const box = (name: string): Goods => [`mystery_box_${name}`, 1, `mystery_box_${name}`];

// They repeat from level to level. Every third level has nothing for everybody.
const free = [coins(50), finders, undefined, box('bronze_02'), hindsights, undefined];
const vip = [coins(150), box('silver_05'), swaps, hindsights, box('gold_06')];
const bonus = { free: coins(50), vip: box('silver_05') };

const kLevels = 30;
const kBonusLevels = 10;

const nameOf = ([productId, quantity]: Goods): string => `mock_season_${productId}_${quantity}`;
const rewardOf = (goods: Goods | undefined) => (goods ? { package_identifier: nameOf(goods) } : null);

const levels: readonly SeasonLevelRecord[] = Array.from({ length: kLevels + kBonusLevels }, (_, level) => {
  const isBonus = level >= kLevels;
  return {
    level,
    is_bonus: isBonus,
    points_to_level: level === 0 ? 0 : 500,
    free: rewardOf(isBonus ? bonus.free : free[level % free.length]),
    vip: rewardOf(isBonus ? bonus.vip : vip[level % vip.length]),
  };
});

/** It has begun some time ago, and ends in ten days. */
export const mockSeason = () => ({
  id: kMockSeasonId,
  name: 'Test Season',
  type: ChallengeType.SeasonPassDooberEvent,
  status: 'Published' as const,
  started_at: new Date(TimeUtils.serverTime - 50 * kDayInMillis).toISOString(),
  ended_at: new Date(TimeUtils.serverTime + 10 * kDayInMillis).toISOString(),
  level: 0,
  level_progress: 0,
  level_target: 0,
  level_rewards: levels,
  iap_package_identifier: kMockPass,
  challenge_config_data: JSON.stringify({ config: { localizations: { en: { season_name: 'Test Season' } } } }),
});

/** What is different in the season before. */
export const previousMockSeason = {
  id: 9998,
  name: 'Test Previous Season',
  type: ChallengeType.SeasonPassDooberEvent,
  started_at: '2019-02-21T22:11:00+00:00',
  ended_at: '2019-04-21T21:11:00+00:00',
  updated_at: '2019-04-21T21:11:00+00:00',
  status: 'Published' as const,
  level: 8,
  level_progress: 0,
  level_target: 10,
  rewards: { badges: [], packages: [], claimables: [] },
};

/** What its levels give. The servers sell none of it. */
export const mockPackages = [
  ...[...free, ...vip, bonus.free, bonus.vip]
    .filter(goods => goods !== undefined)
    .map(goods => ({
      package_identifier: nameOf(goods),
      thumbnail_image: goods[2],
      package_products: [{ product_identifier: goods[0], quantity: goods[1] }],
    })),
  { package_identifier: kMockPass, usd_cost: 10, package_products: [] },
];
