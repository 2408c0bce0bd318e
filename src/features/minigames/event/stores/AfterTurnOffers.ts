import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { ExplainedValue } from '@/core/explained/ExplainedValue';
import { kHourInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { AfterTurnNavigationSource } from '@/features/after-turn';
import type { MinigameEvent } from '../../models/MinigameEvent';
import type { MinigameEventType } from '../../models/minigameNames';
import { isOnItsBoard } from '../isOnItsBoard';
import type { RecordHolder } from './EventRecords';

const events = () => DependencyContainer.get(DomainStoreTypes.MinigameEvents);

const canPlay = (event: MinigameEvent): boolean =>
  event.isPayToPlay ? event.hasPayToPlayMinigameInProgress || event.hasEnoughResourcesToPlay : event.hasResource;

/** What may be suggested of events after a move. */
export class AfterTurnOffers {
  constructor(private readonly holder: RecordHolder) {}

  get isEnabledExplained(): ExplainedValue<boolean> {
    const optimizationStore = DependencyContainer.get(DomainStoreTypes.Optimization);
    const surfacing = optimizationStore.getOptimization(ColdLaunchOptimizations.MinigameEventsSurfacing);
    if (!events().isEnabled) return new ExplainedValue(false, 'events_enabled is false');
    return new ExplainedValue(surfacing.getVariable('atux_enabled'), 'atux_enabled');
  }

  /** The event of this kind that ends first, among those whose board the player can go on with now. */
  readonly getAtuxPlayableMinigameEvent = (eventType: MinigameEventType): MinigameEvent | undefined =>
    events().minigameEventsEndingEarliest.find(
      event => event.eventType === eventType && !event.isComplete && !event.isExpired && canPlay(event),
    );

  /** Between two offers to fill the meter. */
  readonly atuxCooldownHours = (_eventType: MinigameEventType): number => events().atuxBuythroughDefaultCooldown;

  /**
   * An event without flips whose meter can be bought, once in a while; after a board always. Over a board it is that
   * board's event: nobody pays there for flips of another one.
   */
  readonly getAtuxBuythroughMinigameEvent = (
    eventType: MinigameEventType,
    source: AfterTurnNavigationSource,
  ): MinigameEvent | undefined => {
    const empty = events().minigameEventsEndingEarliest.filter(
      each =>
        each.eventType === eventType &&
        !each.isComplete &&
        !each.isExpired &&
        !each.hasResource &&
        !each.hasPayToPlayMinigameInProgress,
    );
    const event = empty.find(isOnItsBoard) ?? empty[0];
    const kind = this.holder.minigameEventTypeData.get(eventType);
    if (!event || !kind || !events().isBuythroughEnabled(event)) return undefined;
    const restsUntil = kind.lastSeenBuythroughAtux + this.atuxCooldownHours(eventType) * kHourInMillis;
    const isRested = TimeUtils.serverTime >= restsUntil;
    return source === AfterTurnNavigationSource.MinigameBoard || isRested ? event : undefined;
  };
}
