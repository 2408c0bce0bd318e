import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { PersonalChallengeModel, PersonalGoalModel } from '@/features/challenges';
import { findSeason } from '../neighbours';

/** Goals that come with the season's pass. */
export const isPremiumChallenge = ({ type }: PersonalChallengeModel): boolean =>
  type === ChallengeType.PersonalPremiumDailyGoal;

export const isClubGoal = ({ type }: PersonalGoalModel): boolean => type?.includes('club') === true;

export const isPremiumChallengeLocked = (challenge: PersonalChallengeModel): boolean =>
  isPremiumChallenge(challenge) && !findSeason()?.hasVIPForCurrentSeason;

export const isClubGoalLocked = (goal: PersonalGoalModel): boolean =>
  isClubGoal(goal) && !DependencyContainer.find(DomainStoreTypes.Guilds)?.hasCurrentGuild;
