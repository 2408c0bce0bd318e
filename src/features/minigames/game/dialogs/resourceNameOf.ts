import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { afterNumber } from '@/core/text/afterNumber';
import type { MinigameEvent } from '../../models/MinigameEvent';

/** What the event's boards cost, in the player's language, within a sentence: "flips". */
export const resourceNameOf = ({ challengeId }: MinigameEvent): string =>
  afterNumber(
    DependencyContainer.get(DomainStoreTypes.MinigameEvents).getResourceCoinProduct(challengeId)
      ?.localizedProductName ?? '',
  );
