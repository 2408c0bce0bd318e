import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';

/** The boards of events. */
interface MinigameBoards {
  readonly minigameBoardData: { get(challengeId: number): { readonly isCompleted: boolean } | undefined };
  /** Never fails. */
  fetchBoardForMinigameEventId(challengeId: number): Promise<unknown>;
  /** Null where the server knows of nothing new. */
  refreshMinigameEventsStageIfChanged(challengeId: number): Promise<unknown> | null;
}

declare module '@/core/container/Token' {
  interface Expected {
    minigameEvents: { MinigameEventsGameStore: MinigameBoards };
  }
}

/** Nothing until there are boards to play on. Observable. */
export const findBoards = (): MinigameBoards | undefined =>
  NavigationRouteName.MinigameEventsGame in routes.below(NavigationRouteName.Modals)
    ? DependencyContainer.find(DomainStoreTypes.MinigameEventsGame)
    : undefined;
