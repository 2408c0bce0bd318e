import { type ImageName, Images } from '@/assets/images';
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

/** The colours of the levels’ numbers on players’ pictures, by their stretch of the map. */
const emblemColours = ['#2B3A7A', '#6B421E', '#6D2B76', '#2B5E35', '#194F6D', '#4B5B06', '#7F3324', '#660C0C'];
const kOtherEmblemColour = '#2d2181';

/** How achievements look, and where levels stand among the genres. */
export class AchievementUtils {
  static getColorFromCategory = (category: AchievementCategory | undefined): string =>
    AchievementColors.categories[category ?? 'all'];

  /** From 0. */
  static getGenreTierFromLevel = (level: number): number => Math.floor((level - 1) / kNumLevelsPerGenre);

  /** From 0. */
  static getLevelIndexWithinGenre = (level: number): number => (level - 1) % kNumLevelsPerGenre;

  /** How many stretches the map has: they come in groups. */
  static countGenres = (maxLevel: number): number => {
    if (maxLevel === 0) return 0;
    if (maxLevel < 40) return 4;
    return maxLevel < 50 ? 8 : 10;
  };

  static getGenreEmblemFontColor = (level: number): string =>
    emblemColours[AchievementUtils.getGenreTierFromLevel(level)] ?? kOtherEmblemColour;

  static getGenreFrameImage = (level: number): Picture => {
    const tier = AchievementUtils.getGenreTierFromLevel(level);
    return Images[`icon_level_genre_${tier in emblemColours ? tier + 1 : 1}_truncated` as ImageName];
  };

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
