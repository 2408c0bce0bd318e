import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import type { MinigameEventsGameStore } from '../game/stores/MinigameEventsGameStore';

/** Nothing until there are boards to play on. Observable. */
export const findBoards = (): MinigameEventsGameStore | undefined =>
  NavigationRouteName.MinigameEventsGame in routes.below(NavigationRouteName.Modals)
    ? DependencyContainer.find(DomainStoreTypes.MinigameEventsGame)
    : undefined;
