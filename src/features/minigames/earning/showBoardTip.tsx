import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import type { MinigameEvent } from '../models/MinigameEvent';
import { MinigameEventsGameboardFTUETooltip } from './MinigameEventsGameboardFTUETooltip';

/** The tip above the player's tiles: `tutorialPart` counts from 1. */
export function showBoardTip(minigameEvent: MinigameEvent, tutorialPart: number): void {
  const events = DependencyContainer.get(DomainStoreTypes.MinigameEvents);
  const { challengeId } = minigameEvent;
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(
    () => (
      <MinigameEventsGameboardFTUETooltip
        tutorialPart={tutorialPart}
        eventPointCoinProduct={events.getEventPointCoinProduct(challengeId)}
        resourceCoinProduct={events.getResourceCoinProduct(challengeId)}
        minigameEvent={minigameEvent}
      />
    ),
    { blockerType: BlockerType.None },
  );
}
