import { action, computed, observable } from 'mobx';
import { inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { isCertainRefusal } from '@/net/request/isRefusal';
import type { ClaimableItemModel } from '../models/ClaimableItemModel';
import type { ClaimAnswer } from '../models/economyAnswers';
import type { EconomyStore } from './EconomyStore';

/**
 * Rewards that were claimed, and whose contents the player has not seen: an answer got lost, or the app was closed. They
 * wait as if nobody had claimed them. The server pays each once, and tells again what was in it.
 */
export class UnseenRewards {
  /** On their way, or on the screen. */
  private readonly underway = observable.set<number>();

  constructor(
    private readonly store: EconomyStore,
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
  ) {}

  @computed get waiting(): readonly ClaimableItemModel[] {
    const { claimableItemMap, unseenRewardMap } = this.store;
    return [...unseenRewardMap.values()].filter(({ id }) => !claimableItemMap.has(id) && !this.underway.has(id));
  }

  /** Fails when the claim does. What it brings waits until it has shown: call `release` then. */
  async claim(ids: readonly number[]): Promise<ClaimAnswer | null> {
    const isSamePlayer = samePlayer();
    await this.keep(ids);
    try {
      const answer = await this.store.claimClaimableInventoryItems(ids);
      // Another device has claimed and shown what the answer leaves out.
      if (isSamePlayer()) this.release(ids.filter(id => !answer?.[id]));
      return answer;
    } catch (error) {
      if (isSamePlayer()) (isCertainRefusal(error) ? this.release : this.offerAgain)(ids);
      throw error;
    }
  }

  /** The app may be closed before the answer comes. */
  private async keep(ids: readonly number[]): Promise<void> {
    this.note(ids);
    await this.localStorageService.flush();
  }

  @action private note(ids: readonly number[]): void {
    const { claimableItemMap, unseenRewardMap } = this.store;
    for (const id of ids) {
      const item = claimableItemMap.get(id);
      if (item) unseenRewardMap.set(id, item);
      this.underway.add(id);
    }
  }

  /** The answer got lost. */
  private readonly offerAgain = action((ids: readonly number[]): void => {
    for (const id of ids) this.underway.delete(id);
  });

  /** The player has seen what was in them, or there is nothing to see. */
  readonly release = action((ids: readonly number[]): void => {
    for (const id of ids) this.store.unseenRewardMap.delete(id);
    this.offerAgain(ids);
  });

  forgetPlayer(): void {
    this.underway.clear();
  }
}
