import { ChallengeType } from '@/core/catalogue/ChallengeType';

/** The players whom a challenge is for: everybody, or one player alone. */
export const ChallengeGroup = { Classic: 'Classic', Personal: 'Personal' } as const;
export type ChallengeGroup = keyof typeof ChallengeGroup;

/** Drafts are for developers, who try them before they are published. */
export const ChallengeStatus = { Draft: 'Draft', Published: 'Published' } as const;
export type ChallengeStatus = keyof typeof ChallengeStatus;

const personalTypes: readonly unknown[] = [
  ChallengeType.PersonalDailyGoal,
  ChallengeType.PersonalPremiumDailyGoal,
  ChallengeType.PersonalDooberEvent,
  ChallengeType.PersonalWeeklyChallenge,
  ChallengeType.PersonalExtWeeklyChallenge,
  ChallengeType.PersonalSoloChallenge,
  ChallengeType.PersonalWeekendChallenge,
  ChallengeType.PersonalSeasonalChallenge,
  ChallengeType.SeasonPassDooberEvent,
];
export const isPersonalType = (type: unknown): boolean => personalTypes.includes(type);

const minigameTypes: readonly unknown[] = [
  ChallengeType.MinigameEventChallenge,
  ChallengeType.MinigameEventResourceChallenge,
];
export const isMinigameType = (type: unknown): boolean => minigameTypes.includes(type);
