/** What the suggestions after a move ask of stores that other features bring. Each may be missing. */
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import type { UserModel } from '@/features/players';

interface Achievements {
  displayableLevel(level: number | undefined): number;
}

/** Players whom the player has not met yet. */
interface SuggestedPlayers {
  readonly discoverUsers: readonly UserModel[];
  /** Why the player is suggested. */
  getSubtitle(user: UserModel): string;
}

interface MatchOfTheDay {
  readonly motdGameCreateType: string;
}

declare module '@/core/container/Token' {
  interface Expected {
    afterTurn: {
      AchievementsStore: Achievements;
      MatchOfTheDayStore: MatchOfTheDay;
    };
  }
}

export const suggestedPlayers = () =>
  DependencyContainer.find(DomainStoreTypes.Discover) as Partial<SuggestedPlayers> | undefined;
