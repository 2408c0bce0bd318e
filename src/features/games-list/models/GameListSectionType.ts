/** What the games list is made of. */
export const GameListSectionType = {
  YourTurn: 'YourTurn',
  TheirTurn: 'TheirTurn',
  Results: 'Results',
  CompletedGames: 'CompletedGames',
  MinigameEvents: 'MinigameEvents',
  CreateGame: 'CreateGame',
  Migration: 'Migration',
  Lrm2Sunset: 'Lrm2Sunset',
  FeatureCarousel: 'FeatureCarousel',
  SoloChallengeUpsell: 'SoloChallengeUpsell',
  SoloChallengeCreateYourTurn: 'SoloChallengeCreateYourTurn',
  FlashSoloChallengeCreateYourTurn: 'FlashSoloChallengeCreateYourTurn',
  SoloChallengeCreateTheirTurn: 'SoloChallengeCreateTheirTurn',
  Memories: 'Memories',
  MatchOfTheDay: 'MOTD',
  PickMymatch: 'PickMyMatch',
  QuickPlayEvents: 'QuickPlayEvents',
  CasualGameEvent: 'CasualGameEvent',
  DailyChallenge: 'DailyChallenge',
  WeeklyChallenge: 'WeeklyChallenge',
  TieredReferrals: 'TieredReferrals',
  Discover: 'Discover',
  ClubsDailyPuzzle: 'ClubsDailyPuzzle',
  /** Stands alone, for a player without games. */
  EmptyFiller: 'EmptyFiller',
} as const;

/**
 * The union holds the values, not the keys: 'MOTD' and 'PickMyMatch' belong to it, `MatchOfTheDay`
 * and `PickMymatch` do not.
 */
export type GameListSectionType = (typeof GameListSectionType)[keyof typeof GameListSectionType];

const { CompletedGames, Results, TheirTurn, YourTurn } = GameListSectionType;

/** The sections whose rows are games. */
export const gameSectionTypes = [YourTurn, TheirTurn, Results, CompletedGames] as const;
/**
 * Drawn from the array above, so a kind added there also widens this union, and a full Record
 * keyed by it no longer compiles until it has an entry for that kind.
 */
export type GameSectionType = (typeof gameSectionTypes)[number];

/**
 * The array is widened because `includes` on the narrow tuple would take only its own four kinds.
 * A true answer narrows the type for the caller.
 */
export const isGameSection = (type: GameListSectionType): type is GameSectionType =>
  (gameSectionTypes as readonly GameListSectionType[]).includes(type);

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    /**
     * Merged into the shared interface for the type checker alone; nothing of it runs.
     */
    [AppEvents.GameListViewableItemsChanged]: [sections: readonly GameListSectionType[]];
  }
}
import type { AppEvents } from '@/core/events/AppEvents';
