import type { BoxAssetName } from '@/features/rewards/boxes/boxProducts';
import type { Contents } from '../catalogue';

const kLastLevel = 50;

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

/** Of a tile set players get all tiles at once. */
function contentsOf(level: number): Contents {
  const look = looks[level];
  if (!look) return { [boxOf(level)]: 1 };
  return { [look]: look.startsWith('tileset_') ? 100 : 1 };
}

export const levels: readonly number[] = Array.from({ length: kLastLevel }, (_, place) => place + 1);
export const rewardPackageOf = (level: number): string => `level_up_reward_${level}`;

/** One for each level. */
export const rewardsOfLevels = levels.map(level => ({
  id: rewardPackageOf(level),
  contents: contentsOf(level),
  thumbnail: looks[level] ?? boxOf(level),
}));

/** To the next one. */
export function pagesFrom(level: number): number {
  if (level < 5) return 100;
  return level < 12 ? 300 : 500;
}

export const levelRecords = () =>
  levels.map(level => ({
    level,
    xp_to_next_level: pagesFrom(level),
    grant: { level_up_reward_package_identifier: rewardPackageOf(level) },
  }));
