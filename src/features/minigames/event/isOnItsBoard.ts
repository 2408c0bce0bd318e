import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { MinigameEvent } from '../models/MinigameEvent';

/** The player is on the event's own board, whatever lies over it. */
export const isOnItsBoard = ({ challengeId }: MinigameEvent): boolean =>
  DependencyContainer.get(ServiceTypes.Navigation).currentRoute === NavigationRouteName.MinigameEventsGame &&
  DependencyContainer.get(ScreenStoreTypes.MinigameEvents).lastShownScreenForEventId === challengeId;
