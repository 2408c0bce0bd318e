/** What a badge is given for. */
export const BadgeType = {
  DailyBoardChallenge: 'DailyBoardChallenge',
  DailyGoalChallenge: 'DailyGoalChallenge',
  DailyLoginBonus: 'DailyLoginBonus',
  DooberEventChallenge: 'DooberEventChallenge',
  EventChallenge: 'EventChallenge',
  FlashEventChallenge: 'FlashEventChallenge',
  PuzzlePackage: 'PuzzlePackage',
  SoloSeriesChallenge: 'SoloSeriesChallenge',
  WeeklyChallenge: 'WeeklyChallenge',
} as const;
/**
 * Made from the keys, so each key above must equal its value, or the constants would not fit their
 * own type.
 */
export type BadgeType = keyof typeof BadgeType;
