import { runInAction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import type { MinigameEvent } from '../models/MinigameEvent';
import type { BuythroughAnswer } from '../services/MinigameEventsService';
import { MinigameEventsTaxonomy } from '../taxonomy/MinigameEventsTaxonomy';
import type { MinigameOutOfResourcesNavigationSource } from '../taxonomy/words';
import type { MinigameEventsStore } from './MinigameEventsStore';

const { getBuythroughTaxonomySource, trackBuythrough, trackDooberFills, trackResourceGranted } = MinigameEventsTaxonomy;

/** Full meters for coins. */
export class Buythroughs {
  constructor(
    private readonly store: MinigameEventsStore,
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly minigameEventsService = inject(ServiceTypes.MinigameEvents),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  /** False where nothing was bought. Callers ask beforehand whether the coins suffice. */
  readonly buy = async (challengeId: number, source: MinigameOutOfResourcesNavigationSource): Promise<boolean> => {
    const event = this.store.getMinigameEvent(challengeId);
    const resourceEvent = this.store.minigameResourceEvent;
    if (!event || !resourceEvent) return false;
    const pointsBefore = resourceEvent.getEventPointsQuantity(event.eventDooberId ?? '');
    try {
      const answer = await this.economyStore.deal(() =>
        this.minigameEventsService.buythroughResource(challengeId, resourceEvent.challengeId),
      );
      if (!answer) return false;
      this.take(answer, event);
    } catch (error) {
      this.loggingService.error(this.store.name, `Error trying to buythrough ${String(error)}`);
      return false;
    }
    const word = getBuythroughTaxonomySource(source);
    this.countFill(event, word, pointsBefore);
    const required = this.store.getEventPointsRequiredConfig(event.eventType);
    const { eventIdAndStageForTaxonomy: stage, eventType, resourceAmount } = event;
    trackBuythrough(eventType, word, required, required - pointsBefore, resourceAmount, stage);
    return true;
  };

  private take({ coin_balance, inventory }: BuythroughAnswer, event: MinigameEvent): void {
    const { resources = {}, doobers = {} } = inventory;
    this.economyStore.takeCoinsLeft(coin_balance);
    runInAction(() => {
      for (const amount of Object.values(resources)) event.setResourceAmount(amount);
      for (const id of Object.keys(doobers)) this.store.minigameResourceEvent?.setEventPointsLocally(id, 0);
      this.store.noteBalanceChange();
    });
  }

  /** A full meter that a player gets for nothing. */
  readonly trackGrant = (
    challengeId: number,
    source: MinigameOutOfResourcesNavigationSource,
    pointsBefore: number,
  ): void => {
    const event = this.store.getMinigameEvent(challengeId);
    if (event && this.store.minigameResourceEvent) this.countFill(event, String(source), pointsBefore);
  };

  private countFill(event: MinigameEvent, source: string | undefined, pointsBefore: number): void {
    const { store } = this;
    const { eventDooberId, eventIdAndStageForTaxonomy: stage, eventType, resourceAmount, resourceId = '' } = event;
    const required = store.getEventPointsRequiredConfig(eventType);
    const cost = store.getDooberBuythroughCost(event);
    const tag = `1_null_${store.getThrottlingMultipler(eventDooberId)}`;
    trackDooberFills(source, tag, resourceAmount, required - pointsBefore, stage, source, cost);
    trackResourceGranted(resourceId, required, resourceAmount, store.getResourceEarnedConfig(), stage, source, cost);
  }
}
