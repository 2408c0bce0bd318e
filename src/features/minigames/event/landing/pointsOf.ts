import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { afterNumber } from '@/core/text/afterNumber';
import type { MinigameEvent } from '../../models/MinigameEvent';

/** "shells" */
export const pointsOf = ({ challengeId }: MinigameEvent): string => {
  const product = DependencyContainer.get(DomainStoreTypes.MinigameEvents).getEventPointCoinProduct(challengeId);
  return afterNumber(product?.localizedProductName ?? '');
};
