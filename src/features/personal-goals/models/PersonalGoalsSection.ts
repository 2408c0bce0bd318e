/** The sections of the goals' list. Links and the native part name them by these words. */
export const PersonalGoalsSection = {
  DailyGoals: 'daily_goals',
  PremiumDailyGoals: 'premium_daily_goals',
  WeeklyChallenge: 'weekly_challenge',
  ExtWeeklyChallenge: 'ext_weekly_challenge',
  EventChallenge: 'event_challenge',
  SeasonalChallenge: 'seasonal_challenge',
  WeekendChallenge: 'weekend_challenge',
  GuildsSharedGoals: 'guilds_shared_goals',
} as const;
export type PersonalGoalsSection = (typeof PersonalGoalsSection)[keyof typeof PersonalGoalsSection];

const known: readonly unknown[] = Object.values(PersonalGoalsSection);
/** Links come from anybody. */
export const isPersonalGoalsSection = (value: unknown): value is PersonalGoalsSection => known.includes(value);

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [AppEvents.PglScrollToSectionRequest]: [section: PersonalGoalsSection];
  }
}
import type { AppEvents } from '@/core/events/AppEvents';
