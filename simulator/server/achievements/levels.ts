import { kProductIdTilesetCompleted } from '@/core/catalogue/productIds';
import type { BoxAssetName } from '@/features/rewards/boxes/boxProducts';
import type { Contents } from '../catalogue';
import { memory } from '../service';

const kLastLevel = 50;
/** How many of them there are: the map has four, eight or ten stretches. */
export const levelCounts = [20, 40, 50] as const;
export const levelCount = memory((): (typeof levelCounts)[number] => kLastLevel);

/** What players wear and show comes on round levels, the rest brings boxes. */
const looks: Readonly<Record<number, string>> = {
  5: 'tileset_coral',
  10: 'profile_frame_laurel',
  15: 'tileset_night',
  20: 'profile_frame_wordsmith',
  25: 'tileset_marble',
  30: 'profile_frame_gilded',
  35: 'tileset_castle',
  40: 'profile_frame_feather',
  45: 'tileset_parchment',
  50: 'profile_frame_crown',
};

function boxOf(level: number): BoxAssetName {
  if (level < 15) return 'mystery_box_bronze_02';
  return level < 35 ? 'mystery_box_silver_05' : 'mystery_box_gold_06';
}

/** A tile set comes with all its tiles at once. */
function contentsOf(level: number): Contents {
  const look = looks[level];
  if (!look) return { [boxOf(level)]: 1 };
  return { [look]: look.startsWith('tileset_') ? 100 : 1 };
}

export const levels: readonly number[] = Array.from({ length: kLastLevel }, (_, place) => place + 1);
export const rewardPackageOf = (level: number): string => `level_up_reward_${level}`;

/** The same, for those who had the level before there were rewards. */
export const backfillPackageOf = (level: number): string => `backfill_reward_${level}`;

/** Two for each level. */
export const rewardsOfLevels = levels.flatMap(level =>
  [rewardPackageOf(level), backfillPackageOf(level)].map(id => ({
    id,
    contents: contentsOf(level),
    thumbnail: looks[level] ?? boxOf(level),
  })),
);

/** What the answer to a claim says beside what was in the reward. */
export function marksOf(packageId = ''): Contents {
  const [level] = /\d+$/.exec(packageId) ?? [];
  const look = looks[Number(level)];
  if (!look) return { common_roll_group: 1 };
  return look.startsWith('tileset_') ? { [kProductIdTilesetCompleted]: 1 } : {};
}

/** To the next one. */
export function pagesFrom(level: number): number {
  if (level < 5) return 100;
  return level < 12 ? 300 : 500;
}

export const levelRecords = () =>
  levels.slice(0, levelCount.now).map(level => ({
    level,
    xp_to_next_level: pagesFrom(level),
    grant: {
      level_up_reward_package_identifier: rewardPackageOf(level),
      backfill_reward_package_identifier: backfillPackageOf(level),
    },
  }));
