import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import { type ClaimableData, ClaimType } from '@/features/economy';
import { AchievementColors } from './featureColours';
import type { AchievementCategory } from './models/AchievementCategory';
import { kNumAchievementTierImages, kNumLevelsPerGenre } from './models/achievementConstants';

const rewardsOfLevels: readonly unknown[] = [ClaimType.AchievementLevelUpReward, ClaimType.AchievementLevelBackfill];

const rims: readonly (() => Picture)[] = [
  () => Images.achievement_tier_01,
  () => Images.achievement_tier_02,
  () => Images.achievement_tier_03,
  () => Images.achievement_tier_04,
];

/** How achievements look, and where levels stand among the genres. */
export class AchievementUtils {
  static getColorFromCategory = (category: AchievementCategory | undefined): string =>
    AchievementColors.categories[category ?? 'all'];

  /** From 0. */
  static getGenreTierFromLevel = (level: number): number => Math.floor((level - 1) / kNumLevelsPerGenre);

  /** From 0. */
  static getLevelIndexWithinGenre = (level: number): number => (level - 1) % kNumLevelsPerGenre;

  /** Books stand left and right of the map’s road in turn. `firstOnLeft` says it of the genre’s lowest level. */
  static isLeftBook = (firstOnLeft: boolean, level: number, lowestLevel: number): boolean =>
    (level - lowestLevel) % 2 === 0 ? firstOnLeft : !firstOnLeft;

  /** The rim of a tier, by its number. Those after the last kind have the last one. */
  static getTierImage = (tier: number): Picture =>
    rims[Math.min(Math.max(Math.trunc(tier) || 1, 1), kNumAchievementTierImages) - 1]!();

  /** Whether a claimed entry is the reward of a level. The map of levels shows those, and the inventory is asked for anew. */
  static isAchievementRewardItem = ({ data }: { readonly data?: ClaimableData }): boolean =>
    rewardsOfLevels.includes(data?.claim_type);
}
