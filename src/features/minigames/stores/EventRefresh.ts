import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DependencyContainer, DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { Told } from '@/core/life-cycle/Told';
import { kDayInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { recordsOf } from '@/core/utils/isObject';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import type { IChallengesResponse } from '@/features/challenges';
import { CoinProductType } from '@/features/economy';
import { MinigameEvent } from '../models/MinigameEvent';
import { MinigameEventType } from '../models/minigameNames';
import { MinigameEventsTaxonomy } from '../taxonomy/MinigameEventsTaxonomy';
import type { MinigameEventsStore } from './MinigameEventsStore';

const types = [ChallengeType.MinigameEventChallenge, ChallengeType.MinigameEventResourceChallenge];

/** Events can be played while it isn't known yet what their goods are called. */
const kUntilNames = 5 * kSecondInMillis;

/** Asks the server which events there are, and what the player has of them. */
export class EventRefresh {
  /** Counts what the app has learned of balances by itself: a list that was asked for before lacks it. */
  private changes = 0;

  /** The events of the server's last list. */
  readonly listed = new Told({
    ask: () => this.fetchAll(),
    isWanted: () => this.store.shouldFetchChallenges,
    onFailure: error => this.loggingService.warn(`${this.store.name} refreshMinigameEvents`, error),
  });

  constructor(
    private readonly store: MinigameEventsStore,
    private readonly challengesStore = inject(DomainStoreTypes.Challenges),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  /** The events, and what their goods are called. */
  private async fetchAll(): Promise<readonly number[]> {
    const response = await this.refresh(!this.listed.isKnown);
    await promiseWithTimeout(this.economyStore.fetchCoinProducts([CoinProductType.MinigameEvents]), kUntilNames);
    return response ? recordsOf(response.challenges).map(({ id }) => id) : this.listed.or([]);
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
