import { BadgeType } from '../models/BadgeType';

/** By what players look for badges. Each stands for one or more kinds. */
export const BadgeFilter = { Weekly: 'weekly', Solo: 'solo', Events: 'events', Daily: 'daily' } as const;
export type BadgeFilter = (typeof BadgeFilter)[keyof typeof BadgeFilter];

export const badgeTypesOf: Readonly<Record<BadgeFilter, readonly BadgeType[]>> = {
  weekly: [BadgeType.WeeklyChallenge],
  solo: [BadgeType.SoloSeriesChallenge],
  events: [
    BadgeType.EventChallenge,
    BadgeType.FlashEventChallenge,
    BadgeType.DooberEventChallenge,
    BadgeType.PuzzlePackage,
  ],
  daily: [BadgeType.DailyBoardChallenge, BadgeType.DailyGoalChallenge, BadgeType.DailyLoginBonus],
};
