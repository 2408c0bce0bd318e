import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { PersonalChallengeModel, PersonalGoalModel } from '@/features/challenges';
import { findSeason } from '../neighbours';

/** Goals that come with the season's pass. */
export const isPremiumChallenge = ({ type }: PersonalChallengeModel): boolean =>
  type === ChallengeType.PersonalPremiumDailyGoal;

export const isClubGoal = ({ type }: PersonalGoalModel): boolean => type?.includes('club') === true;

/** Without VIP its goals are an offer. */
export const isVIPMissing = (): boolean => !findSeason()?.hasVIPForCurrentSeason;

export const isPremiumChallengeLocked = (challenge: PersonalChallengeModel): boolean =>
  isPremiumChallenge(challenge) && isVIPMissing();

export const isClubGoalLocked = (goal: PersonalGoalModel): boolean =>
  isClubGoal(goal) && DependencyContainer.find(DomainStoreTypes.Guilds)?.hasNoGuild === true;
