import { runInAction } from 'mobx';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DependencyContainer, DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { recordsOf } from '@/core/utils/isObject';
import type { IChallengesResponse } from '@/features/challenges';
import { CoinProductType } from '@/features/economy';
import { MinigameEvent } from '../models/MinigameEvent';
import { MinigameEventType } from '../models/minigameNames';
import { MinigameEventsTaxonomy } from '../taxonomy/MinigameEventsTaxonomy';
import type { MinigameEventsStore } from './MinigameEventsStore';

const types = [ChallengeType.MinigameEventChallenge, ChallengeType.MinigameEventResourceChallenge];

/** Asks the server which events there are, and what the player has of them. */
export class EventRefresh {
  /** Counts what the app has learned of balances by itself: a list that was asked for before lacks it. */
  private changes = 0;

  constructor(
    private readonly store: MinigameEventsStore,
    private readonly challengesStore = inject(DomainStoreTypes.Challenges),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  /** The events, and what their goods are called. Never fails. */
  async fetchAll(): Promise<void> {
    const { store } = this;
    const isSamePlayer = samePlayer();
    try {
      const response = await this.refresh();
      await this.economyStore.fetchCoinProducts([CoinProductType.MinigameEvents]);
      if (!response || !isSamePlayer()) return;
      runInAction(() => (store.challengesFetched = recordsOf(response.challenges).map(({ id }) => id)));
    } catch (error) {
      this.loggingService.warn(`${store.name} refreshMinigameEvents`, error);
    }
  }

  readonly fetchMissingStages = (ids: string): void => {
    if (!ids) return;
    const { name } = this.store;
    this.loggingService.warn(name, `Need to hydrate event due to missing stages for ${ids}`);
    this.challengesStore.refreshClassicChallengesById(ids.split(',').map(Number), true).catch(error => {
      this.loggingService.error(name, `error in reaction when attempting to hydrate stages ${String(error)}`);
    });
  };

  noteBalanceChange(): void {
    this.changes += 1;
  }

  /** Nothing where the same was asked a moment ago. */
  async refresh(force = false): Promise<IChallengesResponse | null> {
    const mock = DependencyContainer.find(DomainStoreTypes.MinigameEventsMock);
    if (mock?.isMockDataEnabled) return this.takeMock(mock.fetchAndConsumeNextResponse());
    const isSamePlayer = samePlayer();
    const { changes } = this;
    try {
      const response = await this.challengesStore.refreshClassicChallengesByType(types, force);
      if (isSamePlayer()) this.trackLoading(response);
      return isSamePlayer() && changes !== this.changes ? await this.refresh(true) : response;
    } catch (error) {
      if (isSamePlayer()) this.trackLoading(null, error);
      throw error;
    }
  }

  private takeMock(response: IChallengesResponse | null): IChallengesResponse | null {
    if (response) this.challengesStore.debugHandleFetchChallengesSuccess(response);
    return response;
  }

  /** Once a day. */
  private trackLoading(response: IChallengesResponse | null, error?: unknown): void {
    const { store } = this;
    if ((!response && !error) || TimeUtils.serverTime - store.lastTrackedSessionAnalytics < kDayInMillis) return;
    store.lastTrackedSessionAnalytics = TimeUtils.serverTime;
    if (error) MinigameEventsTaxonomy.trackEventLoading(MinigameEventType.MemoryMatch, String(error));
    for (const { id } of recordsOf(response?.challenges)) {
      const challenge = this.challengesStore.getChallengeById(id);
      if (challenge?.type !== ChallengeType.MinigameEventChallenge) continue;
      const { eventIdAndStageForTaxonomy: stage, eventType } = new MinigameEvent(challenge);
      const end = challenge.ended_at && new Date(challenge.ended_at).toUTCString();
      MinigameEventsTaxonomy.trackEventLoading(eventType, 'success', end, stage);
    }
  }
}
