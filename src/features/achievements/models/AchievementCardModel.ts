import { LocUtils } from '@/core/text/LocUtils';
import { numberText } from '@/core/text/numberText';
import type { AchievementModel } from './AchievementModel';
import type { AchievementTierModel } from './AchievementTierModel';

/** One tier of an achievement, as the list shows it. */
export class AchievementCardModel {
  constructor(
    readonly achievementTier: AchievementTierModel,
    readonly achievement: AchievementModel,
  ) {}

  get isInProgress(): boolean {
    return this.achievement.cumulative_score > 0 && !this.achievementTier.isCompleted;
  }

  /** Only the first place for the target is filled. */
  get localizedDescription(): string {
    const target = this.achievementTier.cumulative_target_score;
    const { plural = '', singular } = LocUtils.chooseFromLocaleMap(this.achievement.description) ?? {};
    const isPlural = LocUtils.countShouldBePlural(target);
    return String(isPlural ? plural : (singular ?? plural)).replace('<target_score>', numberText(target));
  }
}
