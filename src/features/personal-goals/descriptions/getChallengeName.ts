import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import './texts/descriptionTexts';

const premiumGoalCount = (): number =>
  DependencyContainer.get(DomainStoreTypes.Challenges).personalChallenges.find(
    ({ isActive, type }) => isActive && type === ChallengeType.PersonalPremiumDailyGoal,
  )?.numGoals ?? 0;

/** What players know a kind of challenge as; nothing for those that hold no goals of this feature. */
export function getChallengeName(type: ChallengeType): string {
  switch (type) {
    case ChallengeType.PersonalDailyGoal:
      return loc('lrm3_daily_goals');
    case ChallengeType.PersonalPremiumDailyGoal:
      return loc('lrm3_premium_goal', { count: premiumGoalCount() });
    case ChallengeType.PersonalWeeklyChallenge:
    case ChallengeType.PersonalExtWeeklyChallenge:
      return loc('lrm3_weekly_challenge');
    case ChallengeType.PersonalSoloChallenge:
      return loc('lrm3_solo_series');
    case ChallengeType.PersonalWeekendChallenge:
      return loc('lrm3_weekend_goals');
    case ChallengeType.PersonalSeasonalChallenge:
      return loc('lrm3_seasonal_goals');
    default:
      return '';
  }
}

/** Beside the board a goal stands under the same name. */
export const getChallengeNameForGameboardDialog = getChallengeName;
