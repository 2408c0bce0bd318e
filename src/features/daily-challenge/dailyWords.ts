import { Taxonomy } from '@/core/analytics/Taxonomy';
import { ChallengeType } from '@/core/catalogue/ChallengeType';

/** The name under which the server promises the box of a day; without an id the beginning that all of them share. */
export const claimTypeOf = (challengeId: number | '' = ''): string => `${ChallengeType.DailyChallenge}::${challengeId}`;

/** Published once the day's goal is reached. */
export const kDailyChallengeCompleteEvent = 'DailyChallengeCompleteEvent';

/** What the server adds to an answer. */
export const DailyChallengeStatusCode = {
  challengeCompleted: 'challenge_completed',
  limitReached: 'limit_reached',
} as const;
export type DailyChallengeStatusCode = (typeof DailyChallengeStatusCode)[keyof typeof DailyChallengeStatusCode];

/** Where a board was started, by its word in the analytics. */
export const DailyChallengeSurfacingContext = {
  Gameslist: Taxonomy.gamesList,
  Drawer: Taxonomy.drawer,
  Deeplink: Taxonomy.deeplink,
  Gameboard: Taxonomy.gameboard,
  Debug: 'debug',
} as const;
export type DailyChallengeSurfacingContext =
  (typeof DailyChallengeSurfacingContext)[keyof typeof DailyChallengeSurfacingContext];

/** What became of the board's question for a film. The native part reads it. */
export const WatchToEarnOutcomeCode = {
  AcceptedAndWatched: 'AcceptedAndWatched',
  Declined: 'Declined',
  NotEligible: 'NotEligible',
} as const;
export type WatchToEarnOutcomeCode = (typeof WatchToEarnOutcomeCode)[keyof typeof WatchToEarnOutcomeCode];
