import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { kHourInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { AfterTurnNavigationSource } from '@/features/after-turn';
import type { MinigameEvent } from '../../models/MinigameEvent';
import type { MinigameEventType } from '../../models/minigameNames';
import type { RecordHolder } from './EventRecords';

const events = () => DependencyContainer.get(DomainStoreTypes.MinigameEvents);

/** What may be suggested of events after a move. */
export class AfterTurnOffers {
  constructor(private readonly holder: RecordHolder) {}

  /** Between two offers to fill the meter. */
  readonly atuxCooldownHours = (_eventType: MinigameEventType): number => events().atuxBuythroughDefaultCooldown;

  /** An event without flips whose meter can be bought, once in a while; after a board always. */
  readonly getAtuxBuythroughMinigameEvent = (
    eventType: MinigameEventType,
    source: AfterTurnNavigationSource,
  ): MinigameEvent | undefined => {
    const event = events().minigameEventsEndingEarliest.find(
      each =>
        each.eventType === eventType &&
        !each.isComplete &&
        !each.isExpired &&
        !each.hasResource &&
        !each.hasPayToPlayMinigameInProgress,
    );
    const kind = this.holder.minigameEventTypeData.get(eventType);
    if (!event || !kind || !events().isBuythroughEnabled(event)) return undefined;
    const restsUntil = kind.lastSeenBuythroughAtux + this.atuxCooldownHours(eventType) * kHourInMillis;
    const isRested = TimeUtils.serverTime >= restsUntil;
    return source === AfterTurnNavigationSource.MinigameBoard || isRested ? event : undefined;
  };
}
