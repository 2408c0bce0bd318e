import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { PackageProductInstanceModel } from '@/features/economy';
import type { MinigameEvent } from '../../models/MinigameEvent';
import type { MinigameEventData } from '../stores/MinigameEventData';

/** The page has yet to show that the player has reached another stage. */
export const isUnlockDue = (event: MinigameEvent, record: MinigameEventData | undefined): boolean =>
  !event.isExpired && record !== undefined && event.currentStage !== record.lastStageShownComplete;

/** What a stage brings, the main thing first. Whatever the app does not know is left out. */
export function rewardsOf(event: MinigameEvent, stage: number): readonly PackageProductInstanceModel[] {
  const { productMap } = DependencyContainer.get(DomainStoreTypes.Economy);
  const reward = DependencyContainer.get(DomainStoreTypes.MinigameEvents).getMinigameStageReward(
    event.challengeId,
    stage,
  );
  return [...(reward ?? [])].flatMap(([productId, quantity]) => {
    const product = productMap.get(productId);
    return product && quantity > 0 ? { product, quantity } : [];
  });
}
